import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";

/** For a tap that leads to something that this app, or this site, doesn't have any more. */
export const tellThatItIsGone = () => showToast(translate("CMS.GONE"));
