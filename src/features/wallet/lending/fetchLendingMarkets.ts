import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { toText } from "@/core/parsing/singleValues";
import type { PaymentDirection } from "../payments/PaymentSystemModel";

/** A currency that the lending service lends or borrows. */
export interface LendingMarket {
  readonly name: string;
  /** A year's interest, as the service writes it: see `formatLendingRate`. */
  readonly apy: string;
}

const paths: Readonly<Record<PaymentDirection, string>> = {
  deposit: "/belquor/getter-borrow-markets",
  withdrawal: "/belquor/getter-supply-markets",
};

/** The service's key for a market's name. */
const nameKey = "2";

/** The service requires a wallet address, but the rates are the same for everyone. */
const nobody = `0x${"0".repeat(40)}`;

/** URL of the lending service; empty in browsers, which send the request to the page's own host. */
export const lendingUrl = () => process.env.EXPO_PUBLIC_LENDING_URL ?? "";

/**
 * Markets to borrow from for deposits, or to lend to for withdrawals. Never rejects: returns an empty
 * list on failure.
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
