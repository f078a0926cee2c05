import appConfig from "./appConfig.json";
import { siteChats } from "./features/chat/siteChats";
import { siteAnimation } from "./features/match_pictures/siteAnimation";
import { registrationForms } from "./features/registration/forms";
import { siteOptions } from "./features/responsible_gaming/siteOptions";
import { locationSettings } from "./features/verification/locationCheck";
import { paymentTaxes } from "./features/wallet/methods";
import { siteProviders } from "./features/wallet/siteProviders";
import { footerLogos } from "./footerLogos";
import { partnerId } from "./partnerId";
import { Settings } from "./Settings";

const partnerRules = {
  currency: "EUR",
  supported_currencies: ["EUR", "USD", "GBP"],
  reg_curns: ["EUR", "USD", "GBP"],
  price_decimals: 2,
  multiple_price_decimals: 2,
  max_odd_for_multiple_dud: 10000,
  max_payout: 100000,
  min_dud_stakes: { EUR: 0.1, USD: 0.1, GBP: 0.1, KZQ: 1 },
  sms_code_active_period: 60,
  verificaition_channel_types: [1], // players can verify phone numbers (1), not e-mail addresses (2)
  two_factor_enabled: true,
  live_max_stake: { EUR: 1000, USD: 1000, GBP: 1000 },
  is_using_loyalty_program: true,
  is_loyalty_v2: true,
  is_superbet_on_live: true,
  is_superbet_on_prematch: true,
};

const content = {
  app: {
    showSeparatelyBonuses: false,
    promotions: { showRegulationMessageInPopup: true },
    licences: footerLogos,
  },
  sportsbook: {},
  casino: { enableExchangeShopInLoyalty: true },
  payment: { paymentMethodTaxMaps: { deposit: paymentTaxes, withdraw: paymentTaxes } },
  legitimuz: locationSettings,
};

export type WorldSettings = ReturnType<typeof createSettings>;

/** The site's configuration, with jackpots, achievements and all else that the sandbox simulates. */
const site = {
  ...appConfig,
  ...siteChats,
  partner: { ...appConfig.partner, id: partnerId },
  platforms: {
    ...appConfig.platforms,
    android: { update_url: "http://localhost:4100/packages/newest.apk" },
  },
  // Without a logo from the CMS, the app shows the brand's own one, in the colours of each theme.
  cms: {
    ...appConfig.cms,
    logo: { enabled: false },
    pages: { ...appConfig.cms.pages, support: "help" },
  },
  jackpot: { ...appConfig.jackpot, enabled: true },
  backend_api: { ...appConfig.backend_api, enabled: true },
  options: siteOptions,
  registration: registrationForms.short.registration,
  payments: { ...appConfig.payments, withdraw_precheck: true }, // checks a withdrawal's fee first
  features: {
    ...appConfig.features,
    forgot_username: { enabled: true },
    reset_password: { sms: { enabled: true }, email: { enabled: true } },
    unlock_account_by_error: { enabled: true },
    olympics: { enabled: true },
    achievements: { enabled: true },
    bonus_journey: { enabled: true },
    bonuses: {
      ...appConfig.features.bonuses,
      scratch_cards: { enabled: true },
      bonus_request: { enabled: true },
      convert_free_dud_to_money: { enabled: true },
      nft_vimbo: {
        enabled: true,
        tabs: { global: { enabled: true }, local: { enabled: true } },
        withdrawal: { enabled: true },
        meorvane: { enabled: true },
      },
    },
    dud_insight: {
      ...appConfig.features.dud_insight,
      enabled: true,
      live: { ...appConfig.features.dud_insight.live, enabled: true },
    },
    ...siteProviders,
    animation: siteAnimation,
    statistics: { enabled: true, options: { left_menu: { enabled: true } } },
    multiwallet: { enabled: true },
    // Players have one account for all sites in the country. Those marked as restricted must pass an
    // identity check before they can do anything else.
    unique_gaming_account: { enabled: true },
    wallet_connect: {
      ...appConfig.features.wallet_connect,
      // Without these two, the app would connect to players' real wallets.
      relay_url: "ws://localhost:4100/wallet-relay",
      wallet_url: "http://localhost:4100/crypto-wallet",
    },
  },
};

/** The settings of the whole site: `settings.site.change({ jackpot: { enabled: false } })`. */
export const createSettings = (breakConnections: () => void) => ({
  /** The configuration that the app loads at start-up. */
  site: new Settings(site),
  /** The content editors' settings, which the app loads at start-up. */
  content: new Settings(content),
  /**
   * Rules for bets and accounts. Sessions get them when they open, so a change closes all connections.
   */
  partner: new Settings(partnerRules, breakConnections),
});
