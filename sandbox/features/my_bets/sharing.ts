/*
 * Publishes bets as web pages in the sandbox. Two POST routes turn differently shaped requests
 * into the same kind of record, append it to a list in memory and answer with an address that
 * contains its number. The GET route looks that number up and draws the bet as SVG. The chat
 * command stands apart: it checks that the player has the bet and returns a token text without
 * touching the list.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import { Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { listOf } from "../betslip/listOf";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import { knowsNumbers } from "./shareKeys";

/** Shares bets: as a picture with a link of its own, or in the players' chat. */
export function sharing(world: World) {
  // Entries are only appended, because a bet's position is its public number: removing one would
  // make existing links show other bets.
  const shared: SharedBet[] = [];
  const publish = (host: string, bet: SharedBet) =>
    `http://${host}/shared-bets/${shared.push(bet)}`;

  // A service that renders pictures of bets for many sites.
  world.route("POST", "/image-creator/share-dud/", ({ body, host }) => {
    const order = mapOf(body);
    // The keys are checked before the order is read and published, so a refused request adds
    // nothing to the list.
    if (!knowsNumbers(order, mapOf(order.ticket)))
      throw new Refusal(403, { message: "Wrong keys" });
    return { link: encodeURIComponent(publish(host, readOrder(order))) };
  });

  // The site's own service that renders pictures of bets.
  world.route("POST", "/papi/default/ModuleSbAccount/generateSharingImage", ({ body, host }) => {
    // The nested mapOf calls refuse the request with 400 if either the body or its params is not
    // an object.
    const { fixed_type: type, fixed_amount: amount, events } = mapOf(mapOf(body).params);
    const address = publish(host, { title: `${type}`, amounts: [["", `${amount}`]], events });
    return { msg: { url: `${address}?forScreenshot=1&scroll=0&lang=${mapOf(body).locale}` } };
  });

  world.route("GET", "/shared-bets/:number", ({ segments }) => {
    // The numbers in links start at 1, since push returns the new length. A number out of range,
    // or text that is no number, finds nothing and leads to the 404.
    const bet = shared[Number(segments.number) - 1];
    if (!bet) throw new Refusal(404);
    return sharedBetPage(bet);
  });

  world.command("share_dud_for_community", ({ dud_id: id }, connection) => {
    const player = playerOf(connection);
    // The bet is looked up among the requesting player's own bets, so a bet of another player
    // counts as not found.
    if (!player.bets.has(Number(id))) throw refuse("DudNotFoundError");
    return { details: { dud_jwe: `jwe-of-bet-${id}` } };
  });
}

function readOrder({ ticket, configs, translations, share }: JsonObject): SharedBet {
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

function mapOf(raw: unknown): JsonObject {
  // Callers can destructure the result directly, as anything but an object ends the request here.
  if (!isJsonObject(raw as JsonObject)) throw new Refusal(400, { message: "Something is missing" });
  return raw as JsonObject;
}

interface SharedBet {
  readonly title: string;
  /** Such as "Stake" and "10 €". */
  readonly amounts: readonly (readonly [label: string, value: string])[];
  readonly events: Json | undefined;
  /** Link for placing the same bet. */
  readonly link?: string;
}

/**
 * All replacements happen in one pass, so the ampersand of a new character reference is not
 * escaped again: "<" becomes "&#60;".
 */
const asText = (text: unknown) =>
  String(text).replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

/** The page that the link to a shared bet opens. */
function sharedBetPage({ title, amounts, events, link }: SharedBet): string {
  const rows = [
    ...listOf(events)
      .filter(isJsonObject)
      .map((event) => [describe(event), event.coeficient] as const),
    ...amounts,
  ].map(([label, value], index) => {
    // Rows are 32 units apart. Three rows have their baselines at 32, 64 and 96, and the picture
    // is 128 high, which leaves room below the last one.
    const y = 32 * (index + 1);
    return `<text x="0" y="${y}">${asText(label)}</text>
<text x="100%" y="${y}" text-anchor="end" font-weight="600">${asText(value)}</text>`;
  });
  const picture = `<svg width="100%" height="${32 * (rows.length + 1)}" fill="currentColor">
${rows.join("\n")}
</svg>`;
  return webPage(asText(title), picture + (link ? `<p><a href="${asText(link)}">Bet</a></p>` : ""));
}

const describe = ({ event_name, team1, team2 }: JsonObject) =>
  `${event_name} · ${team1} – ${team2}`;
