import { Decimal } from "decimal.js";
import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { readAmount } from "@/core/formats/readAmount";

/** What players can win together, as far as it has grown. */
export interface Jackpot {
  readonly amount: Decimal;
  /** The code of its currency. */
  readonly currency: string;
}

/** A jackpot is the sum of its pools. A pool that tells no amount counts nothing. */
export function readJackpot(data: JsonMap): Jackpot {
  const pools = readJsonPath({ data }, ["PoolGroup", "PoolList"], "list") ?? [];
  const amounts = pools.flatMap((pool) => {
    const collected = isMap(pool) ? pool.CollectedAmount : undefined;
    const isAmount = typeof collected === "number" || typeof collected === "string";
    return (isAmount && readAmount(collected)) || [];
  });
  return {
    amount: Decimal.sum(0, ...amounts),
    currency: typeof data.Currency === "string" ? data.Currency : "",
  };
}
