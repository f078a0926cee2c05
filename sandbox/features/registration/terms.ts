import type { World } from "../../World";
import { playerOf } from "../players";

/**
 * Players agree to new terms. Have them asked: switch the site's "features" > "terms_and_conditions" on,
 * and `player.change({ terms_and_conditions_version: "1.0" })`.
 */
export function terms(world: World) {
  world.command("terms_and_conditions_version_acceptance", ({ version }, connection) => {
    playerOf(connection).change({ terms_and_conditions_version: version ?? "" });
    return { result: 0 };
  });
}
