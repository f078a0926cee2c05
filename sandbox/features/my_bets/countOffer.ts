import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import type { PlacedBet } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";

/** The codes for `outcome` in the bet history, for bets and for single outcomes. */
const [open, returned, won] = [0, 2, 3];

/** The bookmaker's share of a bet's value. */
const margin = 0.05;

/** All current games and races by id. */
export const listContests = ({ sport }: World): ReadonlyMap<number, Item> =>
  new Map([...sport.games, ...sport.racecourse.races].map(({ item }) => [item.id, item]));

/**
 * The cash-out offer for a bet. `undefined` while one of its markets is closed, and for bets paid with a
 * bonus, gifts, each-way bets and bets without a combined price.
 */
export function countOffer(
  contests: ReadonlyMap<number, Item>,
  bet: PlacedBet,
): number | undefined {
  const { is_gift, is_bonus_money, is_free_dud_money, client_bonus_id, each_way } = bet;
  const isFree = is_bonus_money || is_free_dud_money || client_bonus_id !== undefined;
  if (bet.outcome !== open || is_gift || isFree || each_way) return undefined;
  const chances = listOf(bet.events).filter(isJsonObject).map(chanceOf(contests));
  const win = Number(bet.remaining_stake ?? bet.amount) * Number(bet.k);
  const offer = toCents(chances.reduce((worth, chance) => worth * chance, win * (1 - margin)));
  return offer > 0 ? offer : undefined;
}

/** The probability that an outcome wins, derived from its current price. */
const chanceOf = (contests: ReadonlyMap<number, Item>) => (event: JsonObject) => {
  if (event.outcome === won) return 1;
  if (event.outcome === returned) return 1 / Number(event.coeficient);
  if (event.outcome !== open) return 0;
  const game = contests.get(Number(event.game_id));
  const market = game?.children.get(Number(event.MarketId));
  const price = readPrice(market?.children.get(Number(event.selection_id))?.fields.price);
  const isClosed = game?.fields.is_blocked === 1 || market?.fields.cashout !== 1;
  return isClosed || price === 0 ? 0 : 1 / price;
};

const readPrice = (raw: Json | undefined) => Number(raw ?? 0);

export const toCents = (amount: number) => Math.round(amount * 100) / 100;
