import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";

/** How long the player can use a bonus; "-" if unknown. */
export const formatBonusDays = (days: number): string =>
  days > 0 ? formatLimitPeriod({ unit: "days", amount: days }) : "-";
