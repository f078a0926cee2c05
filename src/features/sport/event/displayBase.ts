import type { EventModel } from "@/core/sport/EventModel";
import type { MarketModel } from "@/core/sport/MarketModel";

/** The handicap or total of an outcome: "(2.5)". Handicaps have a sign: "(+2.5)". */
export function displayBase({ displayKey }: MarketModel, { base }: EventModel): string | undefined {
  if (base === undefined) return undefined;
  const sign = displayKey === "HANDICAP" && Number(base) > 0 ? "+" : "";
  return `(${sign}${base})`;
}
