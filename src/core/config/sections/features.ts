import { at, decimal, jsonObject, list, object, perPlatform } from "../../parsing/schemas";
import { featureSwitch, switchWith } from "../featureSwitch";
import { limitPeriodOptions } from "../limitPeriods";
import { boolean, integer, text } from "../settingSchemas";
import { bonuses } from "./bonuses";
import { walletConnect } from "./walletConnect";

export const features = object({
  // Home page
  top: { popularMatches: featureSwitch() },
  upcomingEvents: switchWith({ timeLimits: limitPeriodOptions("") }),
  recommendedMatches: featureSwitch(),
  nationalEvents: featureSwitch(),
  hideTopSlots: featureSwitch(),
  hideTopRecommendedSlots: featureSwitch(),
  olympics: featureSwitch(),
  euro2024: featureSwitch(), // the "bet on league" button
  tinder: featureSwitch(), // betting by swipes
  investBook: featureSwitch(), // shows the investments on the home page and in the menu
  // Shows the tournaments in the menu. In builds without real money, the CMS's buttons need it, too.
  tournaments: featureSwitch(),

  // Menu and app bar
  liteMode: featureSwitch(),
  stakeAndEarn: featureSwitch(),
  bonusJourney: featureSwitch(),
  achievements: featureSwitch(),
  multiwallet: featureSwitch(),
  shortBalance: featureSwitch(),
  kycVerificationCodes: { activeStep: integer() },

  // Sport
  dudCloud: featureSwitch(), // this and the next two: each adds a filter to the sport pages
  fastTv: featureSwitch(),
  boostedOdds: featureSwitch(),
  rezeMarkets: featureSwitch(),
  statistics: switchWith({ options: { leftMenu: featureSwitch() } }),
  prematchHighlights: switchWith({ popularCompetitionsListStyle: featureSwitch() }),
  favoriteTeam: switchWith({ options: { leftMenu: featureSwitch(), highlight: featureSwitch() } }),
  sportsBookLastWinners: featureSwitch(),
  eventChat: featureSwitch(),
  dudInsight: switchWith({
    url: perPlatform(text()),
    live: switchWith({ url: text() }), // socket for live betting hints
  }),
  animation: {
    animationVisualization: switchWith({
      url: perPlatform(text()),
      token: text(),
      partner: text(),
      provider: text(),
    }),
    animationWidget: switchWith({
      url: perPlatform(text()), // URL of the widget's script
      partnerId: text(),
      themeId: text(),
      baseUrl: text(),
    }),
  },

  // Bets
  giftMyDud: featureSwitch(),
  dudShareEnabled: featureSwitch(),
  dudShareToChat: featureSwitch(),
  dudExplain: featureSwitch(),
  dudBooking: featureSwitch(),
  searchAnotherUserDud: featureSwitch(),
  dudWinNotifications: { visible: boolean(), defaultValue: at("defaultValue", boolean()) },

  // Login and account
  forgotUsername: featureSwitch(),
  resetPassword: { sms: featureSwitch(), email: featureSwitch() },
  unlockAccountByError: featureSwitch(),
  uniqueGamingAccount: featureSwitch(),
  kycAlert: featureSwitch(),
  termsAndConditions: featureSwitch(),
  userOnboarding: featureSwitch(),
  themesSwitcher: featureSwitch(),
  mitId: {
    enabled: boolean(),
    url: text(),
    clientId: text(),
    scopes: list(text()),
    responseType: text("code"),
  },
  // Next steps that the alert after a registration offers
  reg2DepAlert: at("reg_2_dep_alert", {
    verify: boolean(),
    deposit: boolean(),
    profile: boolean(),
  }),
  subscribeNotifications: switchWith({
    options: {
      gameView: { enabled: boolean(true) },
      gameCard: { enabled: boolean(true) },
      myDud: { enabled: boolean(true) },
      dudCard: { enabled: boolean(true) },
      betslip: { enabled: boolean(true) },
    },
  }),

  // Money
  bonuses,
  lowBalance: switchWith({ minimumBalance: decimal(10) }), // in the base currency
  kzq: featureSwitch(), // the site's own crypto token
  doraVikWidget: featureSwitch(), // shows a lending service's offers beside deposits and withdrawals
  // The payment providers for withdrawals. Header and footer are texts or keys of texts.
  withdrawalProviders: switchWith({
    header: text(),
    items: list({ name: text(), src: text() }),
    footer: text(),
  }),
  walletConnect,

  // Parsed where they're used, with an entry for each platform
  shareApp: jsonObject(),
  rateApp: jsonObject(),
});
