import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import type { LimitBook } from "./LimitBook";

/** Factor by which the bank raises the limit. */
const factor = 2;

/** The player's bank, which knows whether they can afford a higher net deposit limit. */
export function bank(world: World, bookOf: (player: Player) => LimitBook) {
  world.command("get_my_bank_start_link", (_params, connection) => {
    const { username, settings } = playerOf(connection);
    // To test unsafe links: `player.settings.change({ bank_link: "javascript:alert(1)" })`
    return { details: settings.value.bank_link ?? `http://${world.host}/bank/${username}` };
  });

  // To offer the bank's check: `player.settings.change({ client_info: { LimitCheckState: 2 } })`
  const tellInfo = world.commands.get("get_client_info");
  world.command("get_client_info", (params, connection) => {
    const { client_info: more } = playerOf(connection).settings.value;
    const answer = tellInfo?.(params, connection);
    const details = isJsonObject(answer) && isJsonObject(answer.details) ? answer.details : {};
    return { details: { ...details, ...(isJsonObject(more) && more) } };
  });

  world.route("GET", "/bank/:who", ({ segments: { who = "" } }) =>
    webPage(
      "Orrin Bank",
      `<p>May we look at your income?</p><p><a href="/bank/${encodeURIComponent(who)}/agreed">Yes</a></p>`,
    ),
  );
  world.route("GET", "/bank/:who/agreed", ({ segments: { who = "" } }) => {
    const player = world.players.get(who);
    const limit = player && bookOf(player).find("net deposit", "monthly");
    if (!player || limit === undefined) throw refuse("ClientNotFound");
    bookOf(player).raise("net deposit", "monthly", limit * factor);
    return webPage("Orrin Bank", "<p>Thank you. You can pay in more now.</p>");
  });
}
