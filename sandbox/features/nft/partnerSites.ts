/*
 * Serves the same collection page for two provider sites. The token in the query selects the
 * player, and the purchases are read through boughtBy on each request, so a new purchase shows on
 * the next load.
 */
import type { Player } from "../../Player";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { inMarkup } from "../content/pictures";
import type { Offer } from "./offers";

/**
 * The NFT providers' sites, where players claim what they bought. The login token in the URL identifies
 * the player.
 */
export function partnerSites(world: World, boughtBy: (player: Player) => readonly Offer[]) {
  for (const site of ["vimbo", "merovane"]) {
    world.route(
      "GET",
      "/:language/",
      ({ query }) => {
        const token = query.get("token");
        // The check for a token comes first so that a missing or empty one can't match a player.
        const player = [...world.players.values()].find((one) => token && one.token === token);
        if (!player) return webPage("Who are you?", "<p>Open this page from the app.</p>");
        const names = boughtBy(player).map(({ name }) => `<li>${inMarkup(name)}</li>`);
        const list = names.length > 0 ? `<ul>${names.join("")}</ul>` : "<p>Nothing yet.</p>";
        return webPage(`${inMarkup(String(player.profile.fields.name))}’s collection`, list);
      },
      site,
    );
  }
}
