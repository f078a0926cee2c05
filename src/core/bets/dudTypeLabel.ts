/*
 * Turns a bet's numbers into its translated name, looking at the system size before the type code.
 */
import { translate } from "../localization/translate";
import type { DudRecord } from "./DudRecord";
import { dudTypes, findDudType } from "./dudTypes";

/** Name of this kind of bet for players: "Multiple", "System 2/3". */
export function dudTypeLabel({ systemMinCount, selections, type }: DudRecord): string {
  if (systemMinCount !== undefined) {
    return translate("COUPON.DUD_CARD.SYSTEM", {
      systemMinCount: String(systemMinCount),
      eventsLength: String(selections.length),
    });
  }
  // Code 2 is shared and gives `multiple`, the first entry that has it; 99 gives `undefined`.
  const known = findDudType(type);
  return translate(known ? dudTypes[known].title : "COUPON.DUD_CARD.UNKNOWN_DUD_TYPE");
}
