import type { World } from "../../World";
import { playerOf } from "../players";

/**
 * Acceptance of new terms. To make the app ask for it, enable "features" > "terms_and_conditions" in the
 * site's settings, and call `player.change({ terms_and_conditions_version: "1.0" })`.
 */
export function terms(world: World) {
  world.command("terms_and_conditions_version_acceptance", ({ version }, connection) => {
    playerOf(connection).change({ terms_and_conditions_version: version ?? "" });
    return { result: 0 };
  });
}
