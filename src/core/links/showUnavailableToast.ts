import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";

/** For a tap that leads to something that this app, or this site, doesn't have any more. */
export const showUnavailableToast = () => showToast(translate("CMS.GONE"));
