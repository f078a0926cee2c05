/*
 * Sells bets by themselves once their offer reaches a minimum the player has set. Three commands
 * read, set and cancel the rule for an open bet, and the returned function is called with each new
 * offer to apply it. The rules live in one map, and their minimum is copied to the bet so that the
 * history shows it.
 */
import type { PlacedBet, Player } from "../../Player";
import type { World } from "../../World";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import { countOffer, listContests } from "./countOffer";
import { findOpenBet } from "./findOpenBet";
import { minPart, sellBet } from "./sellBet";

/** Cashes out the bet, or the amount `part`, once the offer reaches `minimum`. */
interface Rule {
  readonly minimum: number;
  readonly part?: number;
}

/** Automatic cash-out. Returns a function that carries out a bet's rule if the offer is high enough. */
export function cashOutRules(world: World) {
  // Keyed by bet id alone, across all players.
  const rules = new Map<number, Rule>();

  function change(player: Player, bet: PlacedBet, rule?: Rule) {
    if (rule) rules.set(bet.id, rule);
    else rules.delete(bet.id);
    player.bets.set(bet.id, { ...bet, auto_cash_out_amount: rule?.minimum });
  }

  world.command("get_dud_auto_cashout", ({ dud_id: id }, connection) => {
    const rule = rules.get(findOpenBet(playerOf(connection), id).id);
    return { details: { MinAmount: rule?.minimum, PartialAmount: rule?.part } };
  });

  world.command("set_dud_auto_cashout", (params, connection) => {
    const player = playerOf(connection);
    const bet = findOpenBet(player, params.dud_id);
    const offer = countOffer(listContests(world), bet);
    if (offer === undefined) throw refuse("CashOutNotAllowed");
    const minimum = Number(params.min_amount);
    const part = params.partial_amount === undefined ? undefined : Number(params.partial_amount);
    // Negated comparisons also refuse NaN. With an offer of 9.5, a minimum of 9.5 is refused too.
    if (!(minimum > offer) || (part !== undefined && !(part >= minPart))) {
      throw refuse("MinCashoutAmount");
    }
    // As the part can't exceed the minimum, it can't exceed the offer that triggers the sale
    // either.
    if (minimum >= Number(bet.possible_win) || (part !== undefined && part > minimum)) {
      throw refuse("PartialCashOutAmountError");
    }
    change(player, bet, { minimum, part });
    return { result: 0 };
  });

  world.command("cancel_dud_auto_cashout", ({ dud_id: id }, connection) => {
    const player = playerOf(connection);
    const bet = findOpenBet(player, id);
    if (!rules.has(bet.id)) throw refuse("DudStateError");
    change(player, bet);
    return { result: 0 };
  });

  return (player: Player, id: number, offer: number) => {
    const rule = rules.get(id);
    const bet = player.bets.get(id);
    if (!rule || !bet || offer < rule.minimum) return;
    // Removes the rule before selling, so it fires once. The bet is then read again, because this
    // call has replaced its entry.
    change(player, bet);
    sellBet(world, player, findOpenBet(player, id), offer, rule.part);
    // Pushes the result once: the field is removed right after the push.
    const { outcome, amount } = player.bets.get(id)!;
    player.change({ dud_settlement: { [id]: { state: outcome, amount, win_amount: 0 } } });
    world.push();
    player.change({ dud_settlement: undefined });
  };
}
