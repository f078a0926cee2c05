import { Refusal } from "../Refusal";
import type { World } from "../World";

const drawings: Readonly<Record<string, string>> = {
  kites: '<path d="M12 2l8 10-8 10-8-10zM38 6h46M38 12h34M38 18h40"/>',
  coins:
    '<circle cx="12" cy="12" r="9"/><circle cx="24" cy="12" r="9"/><path d="M44 8h40M44 16h28"/>',
};

/**
 * Pictures for the club and payment logos at the end of the home page. The other logos there are plain
 * text.
 */
export function home(world: World) {
  world.route("GET", "/pictures/logos/:name", ({ segments: { name = "" } }) => {
    if (!Object.hasOwn(drawings, name)) throw new Refusal(404);
    return `<svg xmlns="http://www.w3.org/2000/svg" width="88" height="24" viewBox="0 0 88 24" fill="none" stroke="#000" stroke-width="2.5" stroke-linejoin="round">${drawings[name]}</svg>`;
  });
}
