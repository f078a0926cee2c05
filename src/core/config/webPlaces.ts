/**
 * Addresses of third-party sites. Empty if the build has none. The bundler inlines each variable by its
 * full name.
 */
export const webPlaces = {
  /**
   * Hosts that count clicks on links in e-mails, and redirect to the target. They get the player's login
   * token.
   */
  mailTrackers: listOf(process.env.EXPO_PUBLIC_MAIL_TRACKER_HOSTS),
  /** Some games end by opening this URL, or one that contains `brandHashRootUrl`. */
  gameProviderHomeUrl: process.env.EXPO_PUBLIC_GAME_PROVIDER_HOME_URL ?? "",
  brandHashRootUrl: process.env.EXPO_PUBLIC_BRAND_HASH_ROOT_URL ?? "",
  /** Some games open a URL on this host when the player wants to make a deposit. */
  depositMarkerHost: process.env.EXPO_PUBLIC_DEPOSIT_MARKER_HOST ?? "",
  /** Home pages of the product's sites, which players in the app shouldn't be sent to. */
  siteRoots: listOf(process.env.EXPO_PUBLIC_SITE_ROOTS),
  /** The service that leads new players of some brands to their bank. */
  bankRegistrationUrl: process.env.EXPO_PUBLIC_BANK_REGISTRATION_URL ?? "",
  /** Hosts that `bankRegistrationUrl` leads to, and that must open in the phone's browser. */
  bankRegistrationOutside: listOf(process.env.EXPO_PUBLIC_BANK_REGISTRATION_OUTSIDE_HOSTS),
  /** Hosts at which new players go on with a registration that began at their bank. */
  bankRegistration: listOf(process.env.EXPO_PUBLIC_BANK_REGISTRATION_HOSTS),
  /** When a payment page opens this URL, the bank's own app has to take over. */
  paymentBankUrl: process.env.EXPO_PUBLIC_PAYMENT_BANK_URL ?? "",
  /** Host of the crypto exchange's payment page, which is designed for a dark background. */
  exchangePaymentHost: process.env.EXPO_PUBLIC_EXCHANGE_PAYMENT_HOST ?? "",
  /** The site of the messenger and of players' friends. */
  socialUrl: process.env.EXPO_PUBLIC_SOCIAL_URL ?? "",
  /** The site on which players follow a competition. */
  leagueCentreUrl: process.env.EXPO_PUBLIC_LEAGUE_CENTRE_URL ?? "",
  /** The site with hints for bets. */
  dudInsightsUrl: process.env.EXPO_PUBLIC_DUD_INSIGHTS_URL ?? "",
  /** The site of the crypto games. */
  kestromUrl: process.env.EXPO_PUBLIC_KESTROM_URL ?? "",
  /**
   * `nftUrl` is the site on which players claim the NFTs that they got for points, `merovaneUrl` the one
   * for shares in houses.
   */
  nftUrl: process.env.EXPO_PUBLIC_NFT_URL ?? "",
  merovaneUrl: process.env.EXPO_PUBLIC_MEROVANE_URL ?? "",
  /** The site of the third-party assistant that reviews new deposit limits with players. */
  limitAssistantUrl: process.env.EXPO_PUBLIC_LIMIT_ASSISTANT_URL ?? "",
  /** The site of the provider that checks where players are. */
  locationCheckUrl: process.env.EXPO_PUBLIC_LOCATION_CHECK_URL ?? "",
  /** The site that has the script of Zendesk's chat. */
  zendeskUrl: process.env.EXPO_PUBLIC_ZENDESK_URL ?? "",
  /**
   * The web page on which players of some brands log in. If empty, it's "/login" on the partner's site.
   */
  externalLoginUrl: process.env.EXPO_PUBLIC_EXTERNAL_LOGIN_URL ?? "",
};

function listOf(text = ""): readonly string[] {
  return text
    .split(",")
    .map((item) => item.trim())
    .filter((item) => item !== "");
}
