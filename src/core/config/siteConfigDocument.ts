import { runningPlatform } from "@/core/platform/runningPlatform";
import { at, group, list, map, perPlatform, type ValueOf } from "../parsing/kinds";
import { featureSwitch, switchWith } from "./featureSwitch";
import { homeSectionList } from "./homeSections";
import { bettingOptions } from "./sections/bettingOptions";
import { casino } from "./sections/casino";
import { cms } from "./sections/cms";
import { features } from "./sections/features";
import { options } from "./sections/options";
import { partner } from "./sections/partner";
import { mainFabButton, support } from "./sections/support";
import { flag, integer, text } from "./settingKinds";

/** Every value of a brand's document, where it lies there. `assets/config/` holds a complete one. */
export const siteConfigDocument = group({
  enabled: perPlatform(flag()), // whether the app may be used at all
  maintenanceMode: perPlatform(switchWith({ link: text() })),
  versions: { min: text("0.0.0"), current: text("0.0.0"), button: { enabled: flag() } },
  platforms: {
    ios: {
      appStoreId: integer(),
      appStoreRegion: text(),
      buildNumberForAtTheTimeAppstoreReview: text(),
    },
    android: { updateUrl: text() }, // the package to install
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
    withdrawPrecheck: flag(),
    clientIdRequired: flag(),
    blockedPayments: map(), // a list of ids for each platform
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
    rememberMe: switchWith({ hide: flag() }),
  },

  corvex: { url: perPlatform(text()) }, // the backend's socket
  backendApi: switchWith({
    devUrl: perPlatform(text()),
    stageUrl: perPlatform(text()),
    prodUrl: perPlatform(text()),
  }),
  jackpot: switchWith({
    url: perPlatform(text()),
    clickable: flag(),
    runningJackpot: flag(),
    jackpotBar: { enabled: flag(), id: integer(67) },
  }),
  translationTool: { url: perPlatform(text()), accessToken: text() },
  // Address lookup
  google: { enabled: flag(), apiKey: at(`${runningPlatform}.api_key`, text()) },
  analytics: at("analitics", {
    appsflyer: switchWith({ key: text() }),
    snowplow: {
      enabled: flag(),
      devUrl: perPlatform(text()),
      prodUrl: perPlatform(text()), // in every environment
    },
    growthbook: { enabled: flag(), hostUrl: text(), key: text() },
  }),
});

export type SiteConfig = ValueOf<typeof siteConfigDocument>;
