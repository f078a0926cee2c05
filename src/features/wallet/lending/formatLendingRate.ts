import { formatExactly } from "@/core/formats/formatExactly";

/** Rates are whole numbers with so many decimals in them, 27, of which two go to the percent. */
const digitsBehindHundredths = 23;

/** The shortest that comes to a hundredth of a percent. */
const shortestRate = 25;

/** 35 and 24 zeros are 3.5, in percent. */
export const formatLendingRate = (rate: string): string =>
  rate.length < shortestRate
    ? `<${formatExactly(0.01)}`
    : formatExactly(Number.parseInt(rate.slice(0, -digitsBehindHundredths), 10) / 100, 0);
