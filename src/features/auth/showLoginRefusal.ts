import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { showLoginExclusion } from "@/core/feedback/showExclusion";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { isExclusion } from "./isExclusion";
import { offerToUnblock } from "./offerToUnblock";

const accountBlocked = "3122";

/** Tells why a login under this name failed and, for a blocked account, the way out. */
export function showLoginRefusal(answer: CustomCorvexAnswer, username = "") {
  if (isExclusion(answer)) showLoginExclusion();
  else if (answer.errorCode !== accountBlocked) showRefusal(answer);
  else if (siteConfig().features.unlockAccountByError) offerToUnblock(username);
  else showRefusal({ errorText: translate("LOGIN.ACCOUNT_BLOCKED") });
}
