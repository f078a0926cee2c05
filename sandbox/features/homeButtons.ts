import type { World } from "../World";
import { webPage } from "../webPage";

/** A third-party game that a button on the home page opens. */
export function homeButtons(world: World) {
  world.route("GET", "/skyline", ({ query }) => {
    const known = [...query.keys()].map((name) => `<li>${name.replace(/\W/g, "")}</li>`);
    return webPage("Skyline", `<p>What the app has told this game:</p><ul>${known.join("")}</ul>`);
  });
}
