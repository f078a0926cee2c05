/*
 * Both reports are sums over a player's signed movements: stakes are negative and wins positive,
 * so a plain sum is the net result.
 */
import type { Player } from "../../Player";
import type { World } from "../../World";
import { playerOf } from "../players";

/** Reports on the casino games that a player has played. */
export function casinoGame(world: World) {
  world.command("get_net_winning_report", ({ from_date, to_date, game_id }, connection) => {
    const moves = movesOf(playerOf(connection), `game ${game_id}`).filter(
      ({ time }) => time >= Number(from_date) && time <= Number(to_date),
    );
    const result = { NetWiniing: sumOf(moves) };
    return { result: 0, details: { HasError: false, Result: result } };
  });

  world.command("get_client_current_session_slot_pl", (_params, connection) => {
    // The totals cover all casino movements the player has, not just those of one session.
    const moves = movesOf(playerOf(connection), "game ");
    return {
      details: {
        SessionDuration: 0,
        CasinoDudTotal: -sumOf(moves.filter(({ amount }) => amount < 0)),
        CasinoWinTotal: sumOf(moves.filter(({ amount }) => amount > 0)),
        Profitness: sumOf(moves),
      },
    };
  });
}

/**
 * The added space makes the match end at a whole word: `game 12` does not match `game 123`, while
 * `game` alone matches every game.
 */
const movesOf = ({ movements }: Player, what: string) =>
  movements.filter((movement) => `${movement.what} `.startsWith(`${what.trim()} `));

const sumOf = (moves: readonly { readonly amount: number }[]) =>
  moves.reduce((sum, { amount }) => sum + amount, 0);
