import { brandValues } from "@/core/brand/brandValues";
import { countsInCents, currencyDecimals } from "./currencyDecimals";

/** How many decimals a stake may have: some brands take whole amounts only, but parts of coins. */
export const stakeDecimals = (): number =>
  brandValues.wholeAmountStakesOnly && countsInCents() ? 0 : currencyDecimals();
