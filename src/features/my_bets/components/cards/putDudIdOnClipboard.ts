import type { DudRecord } from "@/core/bets/DudRecord";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { copyText } from "@/core/platform/copyText";
import { isBuilderDud } from "./isBuilderDud";

/** Lets the player paste the number of a bet elsewhere, and says so. */
export async function putDudIdOnClipboard(bet: DudRecord) {
  await copyText(String(bet.id));
  const place = isBuilderDud(bet) ? "DUD_BUILDER" : "COUPON";
  showAlert(translate(`${place}.DUD_CARD.ID_IN_BUFFER`));
}
