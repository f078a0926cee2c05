import type { JsonMap } from "../../../src/core/backend/protocol";
import { isMap } from "../../query/conditions";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import { type SharedBet, sharedBetPage } from "./sharedBetPage";
import { knowsNumbers } from "./shareKeys";

/** Bets become pictures, each at an address of its own, or go into the players' chat. */
export function sharing(world: World) {
  const shared: SharedBet[] = [];
  const publish = (host: string, bet: SharedBet) =>
    `http://${host}/shared-bets/${shared.push(bet)}`;

  // Draws bets for many sites
  world.route("POST", "/image-creator/share-dud/", ({ body, host }) => {
    const order = mapOf(body);
    if (!knowsNumbers(order, mapOf(order.ticket)))
      throw new Refusal(403, { message: "Wrong keys" });
    return { link: encodeURIComponent(publish(host, readOrder(order))) };
  });

  // The site's own
  world.route("POST", "/papi/default/ModuleSbAccount/generateSharingImage", ({ body, host }) => {
    const { fixed_type: type, fixed_amount: amount, events } = mapOf(mapOf(body).params);
    const address = publish(host, { title: `${type}`, amounts: [["", `${amount}`]], events });
    return { msg: { url: `${address}?forScreenshot=1&scroll=0&lang=${mapOf(body).locale}` } };
  });

  world.route("GET", "/shared-bets/:number", ({ segments }) => {
    const bet = shared[Number(segments.number) - 1];
    if (!bet) throw new Refusal(404);
    return sharedBetPage(bet);
  });

  world.command("share_dud_for_community", ({ dud_id: id }, connection) => {
    const player = playerOf(connection);
    if (!player.bets.has(Number(id))) throw refuse("DudNotFoundError");
    return { details: { dud_jwe: `jwe-of-bet-${id}` } };
  });
}

function readOrder({ ticket, configs, translations, share }: JsonMap): SharedBet {
  const { dudTypeName, totalOdds, amount, possibleWinDisplay, events } = mapOf(ticket);
  const { currencyName } = mapOf(configs);
  const words = mapOf(translations);
  return {
    title: `${dudTypeName}`,
    amounts: [
      [`${words["Total odds"]}`, `${totalOdds}`],
      [`${words["Dud amount"]}`, `${amount} ${currencyName}`],
      [`${words["Possible win"]}`, `${possibleWinDisplay} ${currencyName}`],
    ],
    events,
    link: `${mapOf(share).link}`,
  };
}

function mapOf(found: unknown): JsonMap {
  if (!isMap(found as JsonMap)) throw new Refusal(400, { message: "Something is missing" });
  return found as JsonMap;
}
