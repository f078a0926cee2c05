import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { countPossibleWin } from "../my_bets/countPayout";
import { playerOf } from "../players";
import type { Bet } from "./Bet";
import { multipleBonus } from "./multipleBonus";
import { refuse } from "./refuse";
import { stakeLimits } from "./stakeLimits";

const reviewTime = 5000;

/** Milliseconds until an unanswered offer expires. */
const offerTime = 300_000;

const [open, returned] = [0, 2];
const status = { rejected: -2, offered: 0, accepted: 2 } as const;

interface Offer {
  readonly amount: number;
  readonly odds: number;
}

interface Review {
  readonly id: number;
  readonly player: Player;
  readonly bet: Bet;
  readonly offer?: Offer;
}

/**
 * The bookmaker's decisions on super bets and on prices that players ask for. He accepts such prices,
 * and super bets up to twice the usual limit. Up to five times the limit, he offers twice the limit at a
 * lower price. He rejects higher stakes, and bets above twice the limit that have no combined price to
 * lower, such as system bets.
 */
export function reviews(world: World) {
  /** Undecided bets by id. */
  const waiting = new Map<number, Review>();

  const end = ({ id, player, bet }: Review, accepted: Offer | undefined) => {
    const { stake, cost, purse, replaced } = bet;
    waiting.delete(id);
    const paid = cost + (replaced?.worth ?? 0);
    const refund = accepted ? paid * (1 - accepted.amount / stake) : paid;
    if (refund > 0) player.book(refund, `refund of bet ${id}`, purse);
    const known = { ...player.bets.get(id), id, outcome: returned };
    if (accepted) {
      const { amount, odds: k } = accepted;
      const bonus = multipleBonus({ ...bet, stake: amount }, k);
      const terms = { ...known, amount, k, bonus, outcome: open };
      player.bets.set(id, { ...terms, possible_win: countPossibleWin(bet, terms) });
    } else player.bets.set(id, known);
    const news = { super_dud_status: accepted ? status.accepted : status.rejected };
    tell(player, id, { ...news, is_counteroffer: false });
  };

  const decide = (review: Review) => {
    const { id, player, bet } = review;
    const { max } = stakeLimits(world, player, bet.outcomes);
    const odds = Number(player.bets.get(id)?.k);
    if (!bet.order.IsSuperDud || bet.stake <= 2 * max) end(review, { amount: bet.stake, odds });
    else if (bet.stake > 5 * max || !(odds > 0)) end(review, undefined);
    else {
      const offer = { amount: 2 * max, odds: Math.floor(odds * 90) / 100 };
      waiting.set(id, { ...review, offer });
      tell(player, id, {
        super_dud_status: status.offered,
        is_counteroffer: true,
        super_dud_price: String(offer.odds),
        super_dud_amount: String(offer.amount),
      });
      world.clock.after(offerTime, () => waiting.has(id) && end(review, undefined));
    }
  };

  world.command("super_dud_answer", ({ dud_id: id, accept }, connection) => {
    const review = waiting.get(Number(id));
    if (!review?.offer || review.player !== playerOf(connection)) {
      throw refuse("CounterOfferUnavailable");
    }
    end(review, accept === true ? review.offer : undefined);
    return { result: 0 };
  });

  return (player: Player, bet: Bet, id: number) => {
    waiting.set(id, { id, player, bet });
    world.clock.after(reviewTime, () => decide({ id, player, bet }));
  };
}

/** Pushes the decision, which is a field of the player's profile. */
function tell(player: Player, id: number, news: JsonObject) {
  const { super_dud: known } = player.profile.fields;
  player.change({
    super_dud: { ...(isJsonObject(known) && known), [id]: { super_dud_id: id, ...news } },
  });
}
