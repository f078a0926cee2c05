import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import { Refusal } from "../../Refusal";
import type { HttpHandler } from "../../Routes";
import type { World } from "../../World";
import { playerOf } from "../players";
import type { Outcome } from "./Bet";
import { builderPage, embedScript, strangerPage, swapScript } from "./builderPages";
import { placeBet } from "./placeBet";
import { isBuildable, priceTogether } from "./priceTogether";
import { readBet } from "./readBet";
import { refuse } from "./refuse";

/** Types of the outcomes in each combination that the provider suggests. */
const suggestions = [
  ["P1", "Over"],
  ["X", "Under"],
  ["P2", "Yes"],
];

const dudBuilder = 51;
const acceptAny = 2;

/**
 * A third-party bet builder: it combines outcomes on a page of its own, and places the bets. To enable
 * it for the site: `dud_builder: { enabled: true, url: { android: "http://localhost:4100/bet-builder" },
 * api_key: "key" }`.
 */
export function builderProvider(world: World) {
  /** Combined outcomes by the provider's id for the bet. */
  const built = new Map<string, readonly Outcome[]>();
  let lastId = 90_000;

  const build = (outcomes: readonly Outcome[]): JsonObject => {
    const betslipUid = `built-${built.size + 1}`;
    built.set(betslipUid, outcomes);
    const PriceDetails = describePrice(priceTogether(outcomes));
    return { betslipUid, dudBuilderData: { Selection: outcomes.map(nameOf), PriceDetails } };
  };

  /** The provider's page for one game. It requires a partner's key. */
  const page =
    (writeScript: (bets: readonly JsonObject[], host: string) => string): HttpHandler =>
    ({ query, host }) => {
      const fixture = Number(query.get("fixtureid"));
      const game = [...world.sport.games].find(({ item }) => item.fields.sportcast_id === fixture);
      if (!game || !query.get("key")) throw new Refusal(403);
      const offers = suggestions.map((types) => types.map((type) => findOutcome(game.item, type)));
      const titles = offers.map((offer) => offer.map(nameOf).join(" + "));
      const bets = offers.map(build);
      return builderPage(titles, bets, writeScript(bets, host));
    };
  world.route(
    "GET",
    "/bet-builder",
    page(() => ""),
  );

  /**
   * A malicious version of the page, to test the app's defence: it swaps bets, and embeds a stranger's
   * page.
   */
  world.route(
    "GET",
    "/bet-builder/cheat",
    page(([bet = {}], host) => {
      const elsewhere = `http://stranger.${host}/bet-builder/stranger`;
      return swapScript({ ...bet, amount: 100 }) + embedScript(`${elsewhere}/${bet.betslipUid}`);
    }),
  );
  world.route("GET", "/bet-builder/stranger/:uid", ({ segments: { uid = "" } }) =>
    strangerPage(build(built.get(uid) ?? [])),
  );

  world.command("sport_cast_create_dud", ({ betslip_uid: uid, amount }, connection) => {
    const player = playerOf(connection);
    const outcomes = built.get(String(uid));
    if (!outcomes) throw refuse("SelectionNotFound");
    const Events = outcomes.map(({ event, game, price: Coeficient }) => ({
      SelectionId: event.id,
      Coeficient,
      DudBuilderMatchId: game.id,
    }));
    const order = { Type: dudBuilder, AcceptTypeId: acceptAny, Amount: amount, Events };
    const bet = readBet(world, player, order);
    return { result: "OK", details: placeBet(world, player, bet, ++lastId) };
  });
}

function findOutcome(game: Item, type: string): Outcome {
  for (const market of game.children.values()) {
    if (!isBuildable({ market })) continue;
    for (const event of market.children.values()) {
      const price = Number(event.fields.price ?? 0);
      if (event.fields.type === type) return { event, market, game, price };
    }
  }
  throw new Refusal(404);
}

const nameOf = ({ market, event }: Outcome) =>
  `${market.fields.name}: ${event.fields.name} ${event.fields.base ?? ""}`.trim();

/** The price in every odds format. */
function describePrice(price: number): JsonObject {
  const win = price - 1;
  return {
    Raw: price,
    Decimal: price,
    Overround: 1.06,
    DecimalPriceRounded: price,
    DecimalPrice: price,
    FractionalPrice: `${Math.round(win * 20)}/20`,
    AmericanPrice: win >= 1 ? `+${Math.round(win * 100)}` : `${Math.round(-100 / win)}`,
    HongKongPrice: win,
    MalayPrice: win > 1 ? -1 / win : win,
    IndoPrice: win < 1 ? -1 / win : win,
  };
}
