import { setAnalyticsUser } from "@/core/analytics/analyticsUser";
import { setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setFlagReader } from "@/core/config/featureSwitch";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { setTexts, setTranslationsEnabled } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { resetPages } from "@/core/navigation/openPage";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { setCurrencyConfigs } from "@/core/session/currencyConfigs";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setGeoData } from "@/core/session/geo";
import { setIsChildSession } from "@/core/session/isChildSession";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { setProvenUserId } from "@/core/session/provenUserId";

/** The few values that the whole app shares, as they are before start-up. */
export function resetValues() {
  setFlagReader();
  setSiteConfigJson({});
  setPartnerConfig();
  setCurrentFlavor();
  setAppHttpClient();
  setTexts();
  setTranslationsEnabled();
  setCurrentLanguageKey();
  setCurrentCurrency();
  setCurrencyConfigs();
  setCurrentUserId();
  setCurrentAuthToken();
  setCurrentJwe();
  setIsChildSession();
  setParentCurrency();
  setProvenUserId();
  setGeoData();
  setAnalyticsUser();
  connectOutsideServices();
  alertQueue.reset();
  toastQueue.reset();
  navigationValues.reset();
  resetPages();
}
