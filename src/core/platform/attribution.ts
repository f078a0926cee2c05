import type { OutsideServices } from "./outsideServices";

/** The little that is used of the library, whose own types aren't fit for this project's compiler. */
interface Library {
  readonly default: {
    initSdk(options: Readonly<Record<string, string | boolean>>): Promise<unknown>;
    setConsentData(consent: object): void;
    startSdk(): void;
    logEvent(name: string, values: object): Promise<unknown>;
    setCustomerUserId(id: string, onAnswer: () => void): void;
    updateServerUninstallToken(token: string, onAnswer: () => void): void;
  };
  readonly AppsFlyerConsent: new (
    isSubjectToGdpr: boolean,
    forDataUsage?: boolean,
    forAdsPersonalization?: boolean,
    forAdStorage?: boolean,
  ) => object;
}

const load = (): Library => require("react-native-appsflyer");

/** The library writes its answers to the console where nobody takes them. */
const ignore = () => undefined;

/** AppsFlyer. */
export const attribution: OutsideServices["attribution"] = {
  async start({ key, appStoreId }, { isSubjectToGdpr, forDataUsage, forAdsPersonalization }) {
    const { default: appsFlyer, AppsFlyerConsent } = load();
    await appsFlyer.initSdk({
      devKey: key,
      appId: appStoreId,
      onInstallConversionDataListener: false,
      onDeepLinkListener: false,
      // Nothing leaves the phone before the consent is told.
      manualStart: true,
    });
    const forAds = forAdsPersonalization;
    appsFlyer.setConsentData(new AppsFlyerConsent(isSubjectToGdpr, forDataUsage, forAds, forAds));
    appsFlyer.startSdk();
  },
  async logEvent(name, parameters) {
    await load().default.logEvent(name, parameters);
  },
  setUser: (id) => load().default.setCustomerUserId(id, ignore),
  setPushToken: (token) => load().default.updateServerUninstallToken(token, ignore),
};
