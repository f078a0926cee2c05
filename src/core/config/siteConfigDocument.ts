import { runningPlatform } from "@/core/platform/runningPlatform";
import { at, type Infer, jsonObject, list, object, perPlatform } from "../parsing/schemas";
import { featureSwitch, switchWith } from "./featureSwitch";
import { homeSectionList } from "./homeSections";
import { bettingOptions } from "./sections/bettingOptions";
import { casino } from "./sections/casino";
import { cms } from "./sections/cms";
import { features } from "./sections/features";
import { options } from "./sections/options";
import { partner } from "./sections/partner";
import { mainFabButton, support } from "./sections/support";
import { boolean, integer, text } from "./settingSchemas";

/** The schema of the whole site configuration. `assets/config/` has a complete document. */
export const siteConfigDocument = object({
  enabled: perPlatform(boolean()), // whether the app may be used at all
  maintenanceMode: perPlatform(switchWith({ link: text() })),
  versions: { min: text("0.0.0"), current: text("0.0.0"), button: { enabled: boolean() } },
  platforms: {
    ios: {
      appStoreId: integer(),
      appStoreRegion: text(),
      buildNumberForAtTheTimeAppstoreReview: text(),
    },
    android: { updateUrl: text() }, // URL of the installation package
  },

  partner,
  options,
  order: { top: homeSectionList }, // the home page from top to bottom
  features,
  bettingOptions,
  casino,
  cms,
  support,
  mainFabButton,
  registration: list(), // steps and fields of the form

  payments: {
    withdrawPrecheck: boolean(),
    clientIdRequired: boolean(),
    blockedPayments: jsonObject(), // a list of ids for each platform
    openInBrowserPaymentsId: list(),
  },
  // Lines of the player's balance
  balances: {
    bonus: featureSwitch(),
    frozen: featureSwitch(),
    sportBonus: featureSwitch(),
    freebet: featureSwitch(),
  },
  login: {
    autoLogin: featureSwitch(), // with the saved password, when a session can't be restored
    rememberMe: switchWith({ hide: boolean() }),
  },

  corvex: { url: perPlatform(text()) }, // URL of the backend's socket
  backendApi: switchWith({
    devUrl: perPlatform(text()),
    stageUrl: perPlatform(text()),
    prodUrl: perPlatform(text()),
  }),
  jackpot: switchWith({
    url: perPlatform(text()),
    clickable: boolean(),
    runningJackpot: boolean(),
    jackpotBar: { enabled: boolean(), id: integer(67) },
  }),
  translationTool: { url: perPlatform(text()), accessToken: text() },
  // Google's address search, for forms
  google: { enabled: boolean(), apiKey: at(`${runningPlatform}.api_key`, text()) },
  analytics: at("analitics", {
    appsflyer: switchWith({ key: text() }),
    snowplow: {
      enabled: boolean(),
      devUrl: perPlatform(text()),
      prodUrl: perPlatform(text()), // URL of the collector in every environment
    },
    growthbook: { enabled: boolean(), hostUrl: text(), key: text() },
  }),
});

export type SiteConfig = Infer<typeof siteConfigDocument>;
