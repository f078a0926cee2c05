/*
 * Turns an amount of spins into a translated text with the right plural.
 */
import { translate } from "@/core/localization/translate";
import type { FreeSpinBonus } from "../FreeSpinBonus";

/** "20 spins". */
export function formatSpins({ amount }: Pick<FreeSpinBonus, "amount">): string {
  // Rounded before the plural is chosen: 1.2 becomes "1" and takes ONE, as the text shows.
  const count = amount.toFixed(0);
  return translate(`BONUSES.FREE_SPINS.${count === "1" ? "ONE" : "MANY"}`, { count });
}
