import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { toText } from "@/core/parsing/singleValues";
import type { PaymentDirection } from "../payments/PaymentSystemModel";

/** A currency that can be lent or borrowed there. */
export interface LendingMarket {
  readonly name: string;
  /** A year's interest, as the service writes it: see `formatLendingRate`. */
  readonly apy: string;
}

const paths: Readonly<Record<PaymentDirection, string>> = {
  deposit: "/belquor/getter-borrow-markets",
  withdrawal: "/belquor/getter-supply-markets",
};

/** Under which the service names a market. */
const nameKey = "2";

/** The rates are the same for everyone, so it's asked for nobody. */
const nobody = `0x${"0".repeat(40)}`;

/** The lending service; empty in a browser that asks the host that it came from. */
export const lendingUrl = () => process.env.EXPO_PUBLIC_LENDING_URL ?? "";

/**
 * Where players who pay in could borrow, and those who are paid could lend. It never fails: without
 * an answer there are none.
 */
export async function fetchLendingMarkets(
  direction: PaymentDirection,
): Promise<readonly LendingMarket[]> {
  const query = {
    provider: "Ambrin",
    contractAddress: process.env.EXPO_PUBLIC_LENDING_POOL ?? "",
    userAddress: nobody,
  };
  try {
    const { data } = await httpGetJson(lendingUrl() + paths[direction], { query });
    return objectsOf(isJsonObject(data) ? data.data : undefined)
      .map((market) => ({ name: toText(market[nameKey]), apy: toText(market.apy) }))
      .filter(({ name, apy }) => name !== "" && apy !== "");
  } catch {
    return [];
  }
}
