import type { OutsideServices } from "./outsideServices";

/** The part of the library that we use. Its own types don't compile with this project's settings. */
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

/** A required callback: without one, the library logs its answers to the console. */
const ignore = () => undefined;

export const attribution: OutsideServices["attribution"] = {
  async start({ key, appStoreId }, { isSubjectToGdpr, forDataUsage, forAdsPersonalization }) {
    const { default: appsFlyer, AppsFlyerConsent } = load();
    await appsFlyer.initSdk({
      devKey: key,
      appId: appStoreId,
      onInstallConversionDataListener: false,
      onDeepLinkListener: false,
      // Sends nothing before the consent is set.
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
