/*
 * Puts checks in front of login, deposit and betting commands, and sets the hook that checks
 * stakes in games. A check throws to refuse and returns nothing to let the original command run.
 * Limits come from the player's book, where `findBroken` names the first period that is exceeded,
 * and that period picks the error. Exclusions are asked separately and apply even to a player
 * without limits.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import type { WorldConnection } from "../../WorldConnection";
import { listOf } from "../betslip/listOf";
import { refuse } from "../betslip/refuse";
import { playerOf } from "../players";
import { findByLogin } from "../registration/findPlayer";
import type { Exclusions } from "./exclusions";
import type { LimitBook, Period } from "./LimitBook";
import { isTimeUp } from "./playingTime";

const [excluded, timeIsUp] = [2008, 3109];

const tooMuchPaidIn: Readonly<Record<Period, string>> = {
  single: "MaxDepositAmount",
  daily: "MaxDailyDepositAmount",
  weekly: "MaxWeeklyDepositAmount",
  monthly: "MaxMonthlyDepositAmount",
};

const tooMuchStaked: Readonly<Record<Period, string>> = {
  single: "MaxSingleDudAmountError",
  daily: "MaxDailyDudAmountError",
  weekly: "MaxWeeklyDudAmountError",
  monthly: "MaxMonthlyDudAmountError",
};

/** Enforces limits and exclusions: wraps other features' commands with a check. */
export function guards(
  world: World,
  bookOf: (player: Player) => LimitBook,
  exclusions: Exclusions,
) {
  // Takes the present handler before registering its replacement under the same name, so the
  // command must already exist. Guarding a command twice would nest both checks, the later one
  // running first.
  const before = (
    command: string,
    check: (params: JsonObject, connection: WorldConnection) => void,
  ) => {
    const carryOut = world.commands.get(command);
    if (!carryOut) throw new Error(`There's no command "${command}" to guard`);
    world.command(command, (params, connection) => {
      check(params, connection);
      return carryOut(params, connection);
    });
  };

  // An unknown player passes, which leaves the answer to the original command.
  const checkEntry = (player: Player | undefined) => {
    if (!player) return;
    if (exclusions.isExcluded(player)) throw no(excluded);
    if (isTimeUp(bookOf(player))) throw no(timeIsUp);
  };
  before("login", ({ username, password }) => {
    const player = findByLogin(world, username);
    // Only after the right password: strangers mustn't learn of an exclusion.
    if (player?.password === password) checkEntry(player);
  });
  before("restore_login", ({ user_id: id }) => {
    checkEntry(
      [...world.players.values()].find(({ profile }) => String(profile.id) === String(id)),
    );
  });

  before("deposit_v2", ({ amount }, connection) => {
    const player = playerOf(connection);
    const book = bookOf(player);
    const money = Number(amount);
    const broken = book.findBroken("deposit", money);
    if (broken) throw refuse(tooMuchPaidIn[broken]);
    // What counts as used here is the present balance. With a daily balance limit of 500 and 200
    // in the account, a deposit of 300 passes and 301 is refused.
    if (book.findBroken("balance", money)) throw refuse("MaxDepositAmount");
    if (book.findBroken("net deposit", money)) {
      const name = "MaxNetDepositAmount";
      throw new Refusal(0, { HasError: true, ErrorId: name, message: name });
    }
  });

  before("create_bets", ({ bets }, connection) => {
    const player = playerOf(connection);
    // Keeps one entry per bet, with 0 for an unreadable stake, because the largest stake is needed
    // as well as the total.
    const stakes = listOf(bets).map((bet) => (isJsonObject(bet) ? Number(bet.Amount) || 0 : 0));
    const total = stakes.reduce((sum, stake) => sum + stake, 0);
    if (exclusions.isBlocked(player)) throw refuse("ClientRestrictedForActionDud");
    const book = bookOf(player);
    // The single limit is held against the largest stake, the other periods against the total.
    // With limits of 25 single and 40 daily and nothing used, bets of 20 and 22 pass the first but
    // break the second with 42.
    const broken = book.findBroken("sport bet", total, Math.max(...stakes));
    if (broken) throw refuse(tooMuchStaked[broken]);
    // Counts the whole stake as lost, since the result isn't known yet.
    if (book.findBroken("sport loss", total)) throw refuse("LimitByPeriodError");
  });

  world.checkGameStake = (player, stake) => {
    const book = bookOf(player);
    // Winnings give back room under the loss limit but not under the bet limit. After game
    // movements of -30 and +20, a daily loss limit of 20 has 10 left.
    const isTooMuch = (["casino bet", "casino loss"] as const).some((kind) =>
      book.findBroken(kind, stake),
    );
    if (exclusions.isBlocked(player))
      throw new Refusal(403, { message: "You have blocked betting." });
    if (isTooMuch) throw new Refusal(403, { message: "This goes over your own limit." });
  };
}

const no = (status: number) => new Refusal(codes.invalidCredentials, { status });
