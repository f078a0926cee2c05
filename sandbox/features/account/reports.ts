/*
 * Computes a player's betting totals from two different sources. The report for a period runs the
 * bet history command and sums its settled bets by outcome. The report for the session instead
 * adds up the movements on the player's balance since the last login.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { playerOf } from "../players";

/** The backend's codes for a settled bet: lost, stake returned, won, cashed out. */
const ends = { lost: 1, returned: 2, won: 3, sold: 5 };
const settled: readonly unknown[] = Object.values(ends);

/** Sums of a player's bets: of a period, and since the login. */
export function reports(world: World) {
  world.command("get_client_sport_activity", (params, connection) => {
    const history = world.commands.get("dud_history")?.({ where: params }, connection);
    const details = isJsonObject(history as JsonObject)
      ? (history as JsonObject).details
      : undefined;
    const bets = listOf(isJsonObject(details) ? details.bets : undefined)
      .filter(isJsonObject)
      .filter(({ outcome }) => settled.includes(outcome));
    const sum = (field: string, outcomes: readonly unknown[]) =>
      bets.reduce(
        (total, bet) => total + (outcomes.includes(bet.outcome) ? Number(bet[field] ?? 0) : 0),
        0,
      );
    // Bets of 10 lost, 20 returned and 5 won with a payout of 15 give a stake of 35, a win of 15,
    // a return of 20 and a profit of 0.
    const stake = sum("amount", settled);
    const won = sum("payout", [ends.won, ends.sold]);
    const returned = sum("payout", [ends.returned]);
    return {
      details: {
        TotalSportStake: stake,
        TotalSportWin: won,
        TotalSportReturnAmount: returned,
        Profit: won + returned - stake,
      },
    };
  });

  world.command("get_client_current_session_info", (_params, connection) => {
    const player = playerOf(connection);
    // Without a login date this is 0, so all movements count.
    const login = Number(player.profile.fields.last_login_date ?? 0);
    const movements = player.movements.filter(({ time }) => time >= login);
    // Payouts and cash-outs count, too.
    const bets = movements.filter(({ what }) => /\bbet \d/.test(what));
    // Only negative amounts are stakes. A bet of 10 that pays 25 adds 10 to the stake and 15 to
    // the profit.
    const stake = bets.reduce((total, { amount }) => total + Math.max(0, -amount), 0);
    const profit = bets.reduce((total, { amount }) => total + amount, 0);
    const moved = movements.reduce((total, { amount }) => total + amount, 0);
    // Undoing all movements, not just bets, gives the balance at login: with 165 now, a deposit of
    // 50 and a profit of 15, it was 100.
    return {
      details: { StartBalance: player.balanceOf() - moved, TotalStake: stake, Profit: profit },
    };
  });
}
