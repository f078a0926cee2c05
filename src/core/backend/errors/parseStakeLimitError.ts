import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmountIfEnabled } from "@/core/formats/formatAmountIfEnabled";
import { asNumber } from "../../parsing/singleValues";
import type { JsonObject } from "../protocol";

/** The minimum and maximum stake, for the text of an error that refused a stake. */
export function parseStakeLimitError(code: string, errorData: JsonObject | undefined) {
  if (code !== "ClientDudStakeLimitError" || !errorData) return undefined;
  const min = asNumber(errorData.MinAllowedDudStake);
  const max = asNumber(errorData.MaxAllowedDudStake);
  // Without both limits, or with a maximum of 0, there's no range to show.
  if (min === undefined || !max) return undefined;
  return { minValue: write(min), maxValue: write(max) };
}

const write = (amount: number) => appendCurrencySymbol(formatAmountIfEnabled(amount));
