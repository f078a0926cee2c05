/** A no-break space, which keeps the parts of an amount on one line. */
export const nonBreakingSpace = "\u00a0";

/** 1284.50 as "1 284.50"; `decimalMark` replaces the point. */
export function groupThousands(amount: string, decimalMark = "."): string {
  const [whole = "", fraction] = amount.split(".");
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, nonBreakingSpace);
  return fraction === undefined ? grouped : grouped + decimalMark + fraction;
}
