const environments = ["dev", "stage", "prod"] as const;

export type AppEnvironment = (typeof environments)[number];

/**
 * Build-time settings from `.env`. The bundler inlines each variable by its full name, so don't read
 * them dynamically.
 */
export const buildSettings = {
  environment: pickAppEnvironment(process.env.EXPO_PUBLIC_ENVIRONMENT),
  /** True for builds that never reach players. */
  get isForDevelopers() {
    return __DEV__ || this.environment === "dev";
  },
  brand: process.env.EXPO_PUBLIC_BRAND ?? "",
  configServiceUrl: process.env.EXPO_PUBLIC_CONFIG_SERVICE_URL ?? "",
  defaultCmsHost: process.env.EXPO_PUBLIC_DEFAULT_CMS_HOST ?? "",
  geoLookupUrl: process.env.EXPO_PUBLIC_GEO_LOOKUP_URL ?? "",
  racingFeedUrl: process.env.EXPO_PUBLIC_RACING_FEED_URL ?? "",
  storeLookupUrl: process.env.EXPO_PUBLIC_STORE_LOOKUP_URL ?? "",
  packageHost: process.env.EXPO_PUBLIC_PACKAGE_HOST ?? "",
  /** A getter, like some below, so that tests can set the variable. */
  get statisticsImageHost() {
    return process.env.EXPO_PUBLIC_STATISTICS_IMAGE_HOST ?? "";
  },
  get shareImages() {
    return {
      url: process.env.EXPO_PUBLIC_SHARE_IMAGE_URL ?? "",
      keyAddend: process.env.EXPO_PUBLIC_SHARE_KEY_ADDEND ?? "",
      keyFactor: process.env.EXPO_PUBLIC_SHARE_KEY_FACTOR ?? "",
    };
  },
  get teamSearch() {
    return {
      url: process.env.EXPO_PUBLIC_TEAM_SEARCH_URL ?? "",
      key: process.env.EXPO_PUBLIC_TEAM_SEARCH_KEY ?? "",
    };
  },
  get hasCryptoWallets() {
    return process.env.EXPO_PUBLIC_CRYPTO_WALLETS !== "false";
  },
  /** Videos of YouTube that show how an authenticator app is set up, by the language they speak. */
  get twoFactorVideos(): Readonly<Record<string, string | undefined>> {
    return {
      hy_AM: process.env.EXPO_PUBLIC_TWO_FACTOR_VIDEO_HY,
      ru_RU: process.env.EXPO_PUBLIC_TWO_FACTOR_VIDEO_RU,
      others: process.env.EXPO_PUBLIC_TWO_FACTOR_VIDEO,
    };
  },
  /** YouTube id of a video for players of some brands: how to be verified in a shop. */
  sportBlockerVideoId: process.env.EXPO_PUBLIC_SPORT_BLOCKER_VIDEO ?? "",
  /** The site that lists the shops where players can be verified, by language. Ends with a slash. */
  sportBlockerPromoSiteUrl: process.env.EXPO_PUBLIC_SPORT_BLOCKER_SITE_URL ?? "",
  realMoneyGamingEnabled: process.env.EXPO_PUBLIC_REAL_MONEY_GAMING !== "false",
  /** The service for teams' statistics, with the app's credentials there. */
  get statistics() {
    return {
      url: process.env.EXPO_PUBLIC_STATISTICS_URL ?? "",
      password: process.env.EXPO_PUBLIC_STATISTICS_PASSWORD ?? "",
      key: process.env.EXPO_PUBLIC_STATISTICS_KEY ?? "",
    };
  },
  /** A regulator's public list of licences, for players of some brands. */
  regulatorRegisterUrl: process.env.EXPO_PUBLIC_REGULATOR_REGISTER_URL ?? "",
  /** The national information page on gambling risks, to which some brands must link by law. */
  playerInformationUrl: process.env.EXPO_PUBLIC_PLAYER_INFORMATION_URL ?? "",
  recaptchaUrl: process.env.EXPO_PUBLIC_RECAPTCHA_URL ?? "",
  walletConnectProjectId: process.env.EXPO_PUBLIC_WALLET_CONNECT_PROJECT_ID ?? "",
  walletConnectDefaultNonce: process.env.EXPO_PUBLIC_WALLET_CONNECT_DEFAULT_NONCE ?? "",
};

/** An unknown name means production: nothing meant for developers shows by mistake. */
function pickAppEnvironment(name: string | undefined): AppEnvironment {
  return environments.find((environment) => environment === name) ?? "prod";
}
