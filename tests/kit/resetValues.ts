/*
 * Puts module-level state back between tests, since test files share their modules and would
 * otherwise see each other's values. Most setters are called without an argument and so fall back
 * on their own defaults. The queues and navigation state are reset next, and the listeners of the
 * shared notifiers are removed at the end. The clean-up after each test runs this before it checks
 * for leftovers, so a failing check can't skip it.
 */
import { setAnalyticsUser } from "@/core/analytics/analyticsUser";
import { manualRetries } from "@/core/backend/manualRetries";
import { setPartnerConfig } from "@/core/backend/PartnerConfig";
import { unconfirmedOrders } from "@/core/backend/unconfirmedOrders";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setFlagReader } from "@/core/config/featureSwitch";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCustomCss } from "@/core/content/customCss";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { reconnects } from "@/core/http/reconnects";
import { resetNavigationDebounce } from "@/core/links/navigationDebounce";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { setTexts, setTranslationsEnabled } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { resetPages } from "@/core/navigation/openPage";
import { openWebPages } from "@/core/platform/openWebPages";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { accountSwitch } from "@/core/session/accountSwitch";
import { setCurrencyConfigs } from "@/core/session/currencyConfigs";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setGeoData, setLastCountry } from "@/core/session/geo";
import { setIsAccountKnown } from "@/core/session/isAccountKnown";
import { setIsBonusAllowed } from "@/core/session/isBonusAllowed";
import { setIsChildSession } from "@/core/session/isChildSession";
import { moneyOnHold } from "@/core/session/moneyOnHold";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { setProvenUserId } from "@/core/session/provenUserId";
import { storedExclusion } from "@/core/session/storedExclusion";

/** Resets the app's global values to those before start-up. */
export function resetValues() {
  setFlagReader();
  setSiteConfigJson({});
  setPartnerConfig();
  // Without an argument, this lets go of the preferences that a test passed in, such as those of
  // the `FakePhone` in the protection tests.
  unconfirmedOrders.keepIn();
  storedExclusion.keepIn();
  setCustomCss();
  setCurrentFlavor();
  setAppHttpClient();
  setTexts();
  setTranslationsEnabled();
  setCurrentLanguageKey();
  accountSwitch.setUnderWay();
  moneyOnHold.keepIn();
  // `holdBitcoin` sets both the currency and its configuration without restoring them. If they
  // stayed, later tests would run with eight decimals.
  setCurrentCurrency();
  setCurrencyConfigs();
  // `openMyBets` logs in "1001" only if there is no current user, so an id left here would give
  // the next test the wrong player.
  setCurrentUserId();
  setCurrentAuthToken();
  setCurrentJwe();
  setIsAccountKnown();
  setIsBonusAllowed();
  setIsChildSession();
  setParentCurrency();
  setProvenUserId();
  setGeoData();
  setLastCountry();
  setAnalyticsUser();
  connectOutsideServices();
  // Tests read this queue to learn what the player was told: an old alert could pass for a message
  // of the next test.
  alertQueue.reset();
  toastQueue.reset();
  navigationValues.reset();
  resetNavigationDebounce();
  resetPages();
  // Listeners that still wait, such as those of `whenNoOverlay`, would run during the next test.
  for (const shared of [alertQueue, toastQueue, appGate, reconnects, openWebPages, manualRetries]) {
    // `Reflect.get` reaches the field by its name as a string, which the type checker doesn't
    // verify. If `listeners` is renamed in one of these classes, this throws after each test.
    Reflect.get(shared, "listeners").clear();
  }
}
