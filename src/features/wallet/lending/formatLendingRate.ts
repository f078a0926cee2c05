import { formatExactly } from "@/core/formats/formatExactly";

/** Rates are integers with 27 implied decimals. In hundredths of a percent, that leaves 23. */
const digitsBehindHundredths = 23;

/** In digits. Shorter rates are shown as "<0.01". */
const shortestRate = 25;

/** Formats a rate as a percentage: "35" followed by 24 zeros is 3.5. */
export const formatLendingRate = (rate: string): string =>
  rate.length < shortestRate
    ? `<${formatExactly(0.01)}`
    : formatExactly(Number.parseInt(rate.slice(0, -digitsBehindHundredths), 10) / 100, 0);
