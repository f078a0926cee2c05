import type { World } from "../World";
import { webPage } from "../webPage";

/** The product of a third party that one of the home page's buttons opens. */
export function homeButtons(world: World) {
  world.route("GET", "/skyline", ({ query }) => {
    const known = [...query.keys()].map((name) => `<li>${name.replace(/\W/g, "")}</li>`);
    return webPage("Skyline", `<p>What the app has told this game:</p><ul>${known.join("")}</ul>`);
  });
}
