import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { offerToUnblock } from "./offerToUnblock";
import { showRefusal } from "./showRefusal";

const accountBlocked = "3122";

/** Tells why a login failed and, for a blocked account, the way out. */
export function showLoginRefusal(answer: CustomCorvexAnswer) {
  if (answer.errorCode !== accountBlocked) showRefusal(answer);
  else if (siteConfig().features.unlockAccountByError) offerToUnblock();
  else showRefusal({ errorText: translate("LOGIN.ACCOUNT_BLOCKED") });
}
