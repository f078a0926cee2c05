import type { JsonObject } from "../../src/core/backend/protocol";
import type { Game } from "../sport/Game";
import type { World } from "../World";
import { toCents } from "./my_bets/countOffer";
import { manyBets } from "./my_bets/manyBets";

/** Invalid data at the end of each list, which the app must skip. */
const broken = { Name: null, DudId: "?", match_id: "?", game: "?" };

/**
 * How many winning bets to list for each period code, and its length in days. The app doesn't know code
 * 4.
 */
const winners = {
  1: { count: 3, days: 1 },
  2: { count: 7, days: 7 },
  3: { count: 10, days: 30 },
  4: { count: 1, days: 365 },
};

const won = 3;

/** The sports that most players bet on. */
const bigSports = [1, 2, 3, 4];

/** Highlighted games: suggested, popular, boosted and grouped ones, and the top winning bets. */
export function featured(world: World) {
  const fillHistory = manyBets(world);

  /** Alternates between the big sports, so that none fills the list. */
  const listComing = (): readonly Game[] => {
    const bySport = new Map<number, number>();
    return [...world.sport.games]
      .filter((game) => !game.isLive && !game.isOver && bigSports.includes(game.sport.id))
      .map((game) => {
        const turn = bySport.get(game.sport.id) ?? 0;
        bySport.set(game.sport.id, turn + 1);
        return { game, turn };
      })
      .sort((one, other) => one.turn - other.turn)
      .map(({ game }) => game);
  };

  // The selection depends on the player's id; all guests get the same.
  world.command("get_suggested_bets", (_params, { player }) => {
    const games = pickFrom(listComing(), Number(player?.profile.id ?? 4), 12);
    return { data: [...games.map(suggest), broken] };
  });

  world.command("get_popular_bets", () => ({
    details: [...pickFrom(listComing(), 8, 12).map(describePopular), broken],
  }));

  world.command("get_coupons", () => {
    const games = listComing();
    const regions = new Set(games.map(({ item }) => item.parent?.parent?.fields.name ?? ""));
    const coupons = [...regions].slice(0, 2).map((Name) => ({
      Name,
      Matches: games
        .filter(({ item }) => item.parent?.parent?.fields.name === Name)
        .slice(0, 6)
        .map(({ item }) => item.id),
    }));
    return { details: [...coupons, broken] };
  });

  // One outcome of each of these games has a boosted price. Requests for specific games get a few more
  // than the general list.
  world.command("get_boosted_selections", ({ match_ids: ids }) => {
    const football = world.sport.find(1, "coming");
    const games = new Set([football, ...pickFrom(listComing(), 14, Array.isArray(ids) ? 12 : 8)]);
    const wanted = [...games].filter(({ item }) => !Array.isArray(ids) || ids.includes(item.id));
    return { details: Object.fromEntries(wanted.map(describeBoost)) };
  });

  world.command("get_top_winning_bets", () => {
    const player = world.players.get("demo-history");
    if (!player) return { details: [] };
    fillHistory(player);
    const bets = [...player.bets.values()]
      .filter(({ outcome }) => outcome === won)
      .sort((one, other) => Number(other.payout) - Number(one.payout));
    const latest = Math.max(...bets.map(({ calc_date }) => Number(calc_date)));
    const details = Object.entries(winners).flatMap(([period, { count, days }]) => {
      const recent = bets.filter(({ calc_date }) => Number(calc_date) > latest - days * 86_400);
      return recent.slice(0, count).map(({ id, amount, payout, currency }) => ({
        ...{ DudId: id, Amount: amount, WinAmount: payout, Currency: currency },
        // The total price of the bet, with all its outcomes.
        Price: toCents(Number(payout) / Number(amount)),
        Type: Number(period),
      }));
    });
    return { details: [...details, broken] };
  });
}

/** Takes `count` games from index `start`, starting over at the end; fewer in a small world. */
const pickFrom = (games: readonly Game[], start: number, count: number) =>
  games.slice(0, count).map((_, index) => games[(start + index) % games.length]!);

/** Finds a market of the whole game with its outcomes. Default: the winner. */
function marketOf({ item }: Game, displayKey = "WINNER") {
  const [market] = [...item.children.values()].filter(
    ({ fields }) => fields.display_key === displayKey && fields.display_sub_key === "MATCH",
  );
  return { market, events: [...(market?.children.values() ?? [])] };
}

function suggest(game: Game): JsonObject {
  const { market, events } = marketOf(game);
  const competition = game.item.parent;
  return {
    game: game.item.id,
    competition: competition?.id,
    region: competition?.parent?.id,
    sport: game.sport.id,
    tag: 1,
    markets: market ? [market.id] : [],
    selections: events.slice(0, 1).map(({ id }) => id),
  };
}

/**
 * The outcome with the lowest price counts as the most popular one. For every third game, it's one of
 * the market "Both teams to score", if there is that market.
 */
function describePopular(game: Game, index: number): JsonObject {
  const goals = marketOf(game, "BOTH_TEAMS_TO_SCORE");
  const { market, events } = index % 3 === 1 && goals.market ? goals : marketOf(game);
  const [favourite] = events.sort(
    (one, other) => Number(one.fields.price) - Number(other.fields.price),
  );
  return {
    match_id: game.item.id,
    percentage: 82.5 - 4 * index,
    market_name: market?.fields.name,
    event_name: favourite?.fields.name,
  };
}

function describeBoost(game: Game) {
  const [event] = marketOf(game).events;
  return [game.item.id, [{ Id: event?.id, MatchId: game.item.id, BoostType: 0 }]];
}
