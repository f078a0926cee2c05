import { translate } from "../localization/translate";
import type { DudRecord } from "./DudRecord";
import { dudTypes, findDudType } from "./dudTypes";

/** What the player calls this kind of bet: "Multiple", "System 2/3". */
export function dudTypeLabel({ systemMinCount, selections, type }: DudRecord): string {
  if (systemMinCount !== undefined) {
    return translate("COUPON.DUD_CARD.SYSTEM", {
      systemMinCount: String(systemMinCount),
      eventsLength: String(selections.length),
    });
  }
  const known = findDudType(type);
  return translate(known ? dudTypes[known].title : "COUPON.DUD_CARD.UNKNOWN_DUD_TYPE");
}
