import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";

/** How long the player has to play with something; "-" where nobody says. */
export const writeDays = (days: number): string =>
  days > 0 ? formatLimitPeriod({ unit: "days", amount: days }) : "-";
