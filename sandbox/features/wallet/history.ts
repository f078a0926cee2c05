/*
 * Answers the app's requests for the balance history, its details and the totals of deposits and
 * withdrawals. Each request builds the list anew in `linesOf`, from the player's movements and the
 * made-up ones from before the world began, then filters it and converts it to the app's format.
 * Type, game and payment system are read from the text that the movement was booked with, so a new
 * wording in `Player.book` needs a matching pattern in `kinds`.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";
import type { FormerMovements, NotedMovement } from "./formerMovements";

/** Types of transactions, by the reason that `Player.book` was given. The first match wins. */
const kinds = [
  { id: 3, name: "Deposit", pattern: /^deposit/ },
  { id: 12, name: "Withdrawal", pattern: /^withdrawal \d+(?: by .+)?$/ },
  { id: 13, name: "Withdrawal taken back", pattern: /^withdrawal/ },
  { id: 10, name: "Bet placed", pattern: /^bet/ },
  { id: 15, name: "Win", pattern: /^win of bet/ },
  { id: 16, name: "Cash-out", pattern: /^cash-out/ },
  { id: 17, name: "Refund", pattern: /^refund/ },
  { id: 20, name: "Transfer", pattern: /^transfer/ },
  { id: 21, name: "Tournament", pattern: /^tournament/ },
  { id: 22, name: "Tax", pattern: /^tax/ },
  { id: 30, name: "Casino", pattern: /^game/ },
  { id: 40, name: "Staking", pattern: /^(un)?stake/ },
  { id: 41, name: "Investment", pattern: /^investment/ },
  { id: 42, name: "Investment sold back", pattern: /^burn out/ },
  { id: 50, name: "Cashback", pattern: /^cashback/ },
  { id: 51, name: "Free bet sold", pattern: /^free bet/ },
  { id: 52, name: "Points exchanged", pattern: /^points/ },
  { id: 99, name: "Correction", pattern: /^/ },
] as const;

/**
 * Tournament and Casino in `kinds`.
 */
const casinoKinds: readonly number[] = [21, 30];

/** Includes transfers to and from the casino balance. */
const isOfCasino = ({ kind, purse }: Line) =>
  casinoKinds.includes(kind.id) || purse === "casino_balance";

/**
 * A movement with what the app needs to show it. Neither `id` nor `kind` is stored anywhere:
 * `linesOf` works them out each time.
 */
interface Line extends NotedMovement {
  readonly id: number;
  readonly kind: (typeof kinds)[number];
}

/**
 * Document ids count up from here, separately for each player.
 */
const firstDocument = 88_000_000;

/** The balance history, including transactions from before the world began. */
export function history(world: World, findFormer: FormerMovements) {
  /** Returns all transactions of a player, the latest first. */
  function linesOf(player: Player): Line[] {
    // `movements` has the latest last, so it's reversed, as a copy, to join the former ones, which
    // already start with the latest.
    const all = [...player.movements.toReversed(), ...findFormer(player)];
    // Ids count from the oldest line, so they survive new movements: three lines get 88000003,
    // 88000002 and 88000001, and a fourth becomes 88000004 without shifting them. `...movement`
    // comes after `game` and `through`, so a movement's own values win over those read from its
    // text. The last pattern in `kinds` matches any text, so `?? kinds[0]` only satisfies the
    // type.
    return all.map((movement, index) => ({
      game: world.nameGame(Number(/^game (\d+)/.exec(movement.what)?.[1])),
      through: / by (.+)$/.exec(movement.what)?.[1],
      ...movement,
      id: firstDocument + all.length - index,
      kind: kinds.find(({ pattern }) => pattern.test(movement.what)) ?? kinds[0],
    }));
  }

  // Both ends are included. Both must be numbers, in the same unit as `time`; a missing one is
  // refused rather than taken as open.
  const between = (lines: readonly Line[], from: Json | undefined, to: Json | undefined) => {
    if (typeof from !== "number" || typeof to !== "number") throw new Refusal(codes.badRequest);
    return lines.filter(({ time }) => time >= from && time <= to);
  };

  world.command("get_partner_document_types", () => ({
    details: kinds.map(({ id, name }) => ({ DocumentTypeId: id, DocumentTypeName: name })),
  }));

  world.command("balance_history_v2", ({ where }, connection) => {
    if (!isJsonObject(where)) throw new Refusal(codes.badRequest);
    const { type = "all", activeElement = "all", from_date, to_date } = where;
    // `type` is compared strictly with the numeric id, so "3" as text finds nothing. For
    // `activeElement`, "casino" keeps the casino's lines, "all" keeps everything, and any other
    // value keeps the lines outside the casino.
    const found = between(linesOf(playerOf(connection)), from_date, to_date).filter(
      (line) =>
        (type === "all" || type === line.kind.id) &&
        (activeElement === "all" || (activeElement === "casino") === isOfCasino(line)),
    );
    return { details: found.map(describe) };
  });

  world.command("get_client_balance_details", ({ document_id }, connection) => {
    // Finds the line by an id from an earlier answer, which works because ids don't shift. An
    // unknown id, or a line without parts, gives an empty list instead of an error.
    const line = linesOf(playerOf(connection)).find(({ id }) => id === document_id);
    const parts = line?.parts ?? [];
    return { details: parts.map(({ time, amount }) => ({ Created: time, Amount: amount })) };
  });

  world.command("get_client_net_deposit_withdraw_history", ({ from_date, to_date }, connection) => {
    const found = between(linesOf(playerOf(connection)), from_date, to_date);
    // Withdrawals are booked as negative amounts, so both sums use absolute values. Deposits of
    // 100 and 50 and a withdrawal of -30 give 150 in, 30 out and 120 net.
    const sumOf = (name: string) =>
      found.reduce(
        (sum, { kind, amount }) => (kind.name === name ? sum + Math.abs(amount) : sum),
        0,
      );
    const [deposits, withdrawals] = [sumOf("Deposit"), sumOf("Withdrawal")];
    return {
      details: {
        Totals: { InAmount: deposits, OutAmount: withdrawals, NetDeposit: deposits - withdrawals },
        Objects: found
          .filter(({ kind }) => kind.name === "Deposit" || kind.name === "Withdrawal")
          .map(({ id, time, amount, kind }) => ({
            Date: time,
            DocumentId: id,
            InAmount: Math.abs(amount),
            TypeName: kind.name,
          })),
      },
    };
  });
}

/**
 * `HasChildren` tells the app that `get_client_balance_details` has single stakes and wins for
 * this line. `Game` is left out entirely when there's no name.
 */
const describe = (line: Line): JsonObject => ({
  DocumentTypeName: line.kind.name,
  Amount: line.amount,
  Created: line.time,
  DocumentId: line.id,
  TransactionId: 5_511_000_000 + line.id,
  PaymentSystemName: line.through ?? "",
  Balance: line.balance,
  ...(line.game && { Game: line.game }),
  ProductCategoryId: isOfCasino(line) ? 2 : 1,
  HasChildren: line.parts !== undefined,
});
