import { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { plainText } from "@/core/formats/plainText";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asInteger, asText, toNumber, toText } from "@/core/parsing/singleValues";

export interface JackpotWinner {
  readonly amount: Decimal;
  /** In the format of `parseUtcDate`; empty if unknown. */
  readonly creationDate: string;
  readonly gameName: string;
  readonly playerId?: number;
}

/** One of the sums that a jackpot pays, such as its mega and its mini jackpot. */
export interface JackpotPool {
  readonly id: string;
  /** Plain text, or the key of a translation. */
  readonly displayName: string;
  readonly collectedAmount: Decimal;
  readonly totalWinCount: number;
  readonly totalWinAmount: Decimal;
  readonly biggestWin?: JackpotWinner;
  readonly lastWin?: JackpotWinner;
}

/** A sum that grows with players' bets until one of them wins it. */
export interface Jackpot {
  readonly name: string;
  readonly amount: Decimal;
  /** The currency's code. */
  readonly currency: string;
  /** The largest first. */
  readonly pools: readonly JackpotPool[];
  /** A second id, which the feed may use in its updates. */
  readonly uuid: string;
  /** The game provider's name in the catalogue; empty for the partner's own jackpots. */
  readonly kind: string;
  /** The catalogue's key for the games that feed the jackpot; empty if it has none. */
  readonly gamesKey: string;
}

/**
 * Parses one of the partner's own jackpots: its amount is the sum of its pools. A pool without an amount
 * counts as 0.
 */
export function readJackpot(data: JsonObject): Jackpot {
  const amounts = poolsOf(data).map(({ CollectedAmount }) => amountOf(CollectedAmount));
  return read(data, data.Name, data.JackpotId, Decimal.sum(0, ...amounts));
}

/** Parses a game provider's jackpot: its amount is that of its first pool. */
export const readExternalJackpot = (data: JsonObject): Jackpot =>
  read(data, data.ProviderName, data.id, amountOf(poolsOf(data)[0]?.CollectedAmount));

function read(data: JsonObject, name: Json | undefined, id: Json | undefined, amount: Decimal) {
  const kind = toText(data.Kind);
  return {
    name: plainText(toText(name)),
    amount,
    currency: toText(data.Currency),
    pools: poolsOf(data)
      .map(readJackpotPool)
      .sort((one, other) => other.collectedAmount.comparedTo(one.collectedAmount)),
    uuid: toText(data.UuuId),
    kind,
    gamesKey: kind || String(asInteger(id) || ""),
  };
}

const poolsOf = (data: JsonObject): readonly JsonObject[] =>
  (readJsonPath({ data }, ["PoolGroup", "PoolList"], "list") ?? []).filter(isJsonObject);

const readJackpotPool = (pool: JsonObject, index: number): JackpotPool => ({
  id: asText(pool.Id) ?? `at ${index}`,
  displayName: toText(pool.DisplayName),
  collectedAmount: amountOf(pool.CollectedAmount),
  totalWinCount: toNumber(pool.TotalWinCount),
  totalWinAmount: amountOf(pool.TotalWinAmount),
  biggestWin: readWinner(pool, "BiggestJackpotWin"),
  lastWin: readWinner(pool, "LastJackPotWin"),
});

function readWinner(data: JsonObject, which: string): JackpotWinner | undefined {
  const found = readJsonPath({ data }, ["JackPotPoolStat", which], "object");
  if (!found) return undefined;
  const amount = amountOf(found.Amount);
  const creationDate = toText(found.CreationDate);
  const hasGame = toNumber(found.GameId) !== 0;
  // If nobody has won yet, the feed sends a winner with an amount of 0 and no name.
  if (amount.isZero() && !hasGame && creationDate === "") return undefined;
  return {
    amount,
    creationDate,
    gameName: plainText(toText(found.GameName)),
    playerId: hasGame ? toNumber(found.PlayerId) : undefined,
  };
}

function amountOf(raw: Json | undefined): Decimal {
  const isAmount = typeof raw === "number" || typeof raw === "string";
  return (isAmount && readAmount(raw)) || new Decimal(0);
}
