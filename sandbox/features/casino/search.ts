/*
 * Serves a provider's logo by the name in the path, straight from the imported table, and answers
 * 404 for names without one.
 */
import { providerIcons } from "../../casino/providerIcons";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";

/** Logos of providers. Most have none. */
export function casinoSearch(world: World) {
  world.route("GET", "/svg/:name.json", ({ segments: { name = "" } }) => {
    if (!(name in providerIcons)) throw new Refusal(404, { message: "Not found" });
    return providerIcons[name as keyof typeof providerIcons];
  });
}
