import { brandValues } from "@/core/brand/brandValues";
import { countsInCents, currencyDecimals } from "./currencyDecimals";

/**
 * How many decimals a stake may have. Some brands take whole amounts only, except in cryptocurrencies.
 */
export const stakeDecimals = (): number =>
  brandValues.wholeAmountStakesOnly && countsInCents() ? 0 : currencyDecimals();
