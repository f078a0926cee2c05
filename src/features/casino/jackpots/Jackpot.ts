import { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { plainText } from "@/core/formats/plainText";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asInteger, asText, toNumber, toText } from "@/core/parsing/singleValues";

/** Somebody's win. */
export interface JackpotWinner {
  readonly amount: Decimal;
  /** As `parseUtcDate` reads it; empty where nobody said. */
  readonly creationDate: string;
  readonly gameName: string;
  readonly playerId?: number;
}

/** One of the sums that a jackpot pays, such as its mega and its mini jackpot. */
export interface JackpotPool {
  readonly id: string;
  /** A plain name, or the key of a text. */
  readonly displayName: string;
  readonly collectedAmount: Decimal;
  readonly totalWinCount: number;
  readonly totalWinAmount: Decimal;
  readonly biggestWin?: JackpotWinner;
  readonly lastWin?: JackpotWinner;
}

/** What players can win together, as far as it has grown. */
export interface Jackpot {
  readonly name: string;
  readonly amount: Decimal;
  /** The code of its currency. */
  readonly currency: string;
  /** The largest first. */
  readonly pools: readonly JackpotPool[];
  /** Another name by which the feed may know it. */
  readonly uuid: string;
  /** Its maker's name in the catalogue; empty for the partner's own. */
  readonly kind: string;
  /** Under which the catalogue keeps the games that feed it; empty where it has none. */
  readonly gamesKey: string;
}

/** One of the partner's own: the sum of its pools. A pool that tells no amount counts nothing. */
export function readJackpot(data: JsonObject): Jackpot {
  const amounts = poolsOf(data).map(({ CollectedAmount }) => amountOf(CollectedAmount));
  return read(data, data.Name, data.JackpotId, Decimal.sum(0, ...amounts));
}

/** One of a maker of games, which is as large as its first pool. */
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
  // Where nobody has won yet, the feed tells of a win of nothing by nobody.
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
