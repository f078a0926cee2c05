import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import type { World } from "../../World";
import { accepts } from "../betslip/readBet";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import { cashOutRules } from "./cashOutRules";
import { countOffer, listContests } from "./countOffer";
import { findOpenBet } from "./findOpenBet";
import { minPart, sellBet } from "./sellBet";

const open = 0;

/** Milliseconds between updates of the offers. */
const beat = 1000;

/** Cash-out offers for open bets, and automatic cash-out. */
export function cashOuts(world: World) {
  const followRule = cashOutRules(world);
  /** The last pushed offer for each bet. Needed to push, too, that an offer no longer exists. */
  const told = new Map<number, Json>();

  world.clock.every(beat, () => {
    for (const player of world.players.values()) updateOffers(world, player, followRule, told);
  });

  world.command("cashout", ({ dud_id: id, price, mode, partial_price: part }, connection) => {
    const player = playerOf(connection);
    const bet = findOpenBet(player, id);
    const offer = countOffer(listContests(world), bet);
    if (offer === undefined) throw refuse("CashOutNotAllowed");
    if (!accepts[Number(mode)]?.(Number(price), offer)) throw refuse("AmountChanged");
    const paid = Number(part ?? offer);
    if (!(paid >= minPart)) throw refuse("MinCashoutAmount");
    if (paid > offer) throw refuse("PartialCashOutAmountError");
    sellBet(world, player, bet, offer, paid);
    return { details: { price: paid } };
  });
}

/** Updates the offers in the bet history, and pushes those that have changed. */
function updateOffers(
  world: World,
  player: Player,
  followRule: ReturnType<typeof cashOutRules>,
  told: Map<number, Json>,
) {
  // Without bets, return early: `listContests` would create all games.
  const bets = [...player.bets.values()].filter(
    ({ id, outcome }) => outcome === open || told.has(id),
  );
  if (bets.length === 0) return;
  const contests = listContests(world);
  const news: { [id: number]: JsonObject | null } = {};
  for (const bet of bets) {
    const offer = countOffer(contests, bet);
    player.bets.set(bet.id, { ...bet, cash_out: offer });
    if (offer !== undefined) followRule(player, bet.id, offer);
    const amount = player.bets.get(bet.id)?.cash_out;
    if (amount === told.get(bet.id)) continue;
    if (amount === undefined) told.delete(bet.id);
    else told.set(bet.id, amount);
    news[bet.id] = amount === undefined ? null : { amount, is_custom_cashout_allowed: false };
  }
  if (Object.keys(news).length === 0) return;
  for (const connection of world.connections) {
    if (connection.player === player) connection.tell(player.notifications, { cashout: news });
  }
}
