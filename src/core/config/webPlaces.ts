/**
 * Places of other companies' sites that this build knows; without one, an empty text. The bundler
 * replaces each variable by name.
 */
export const webPlaces = {
  /** Hosts through which links in mails lead. They are told who the player is. */
  get mailTrackers(): readonly string[] {
    return listOf(process.env.EXPO_PUBLIC_MAIL_TRACKER_HOSTS);
  },
  /** With this page some games end, and with any that begins like the second. */
  get gameProviderHomeUrl() {
    return process.env.EXPO_PUBLIC_GAME_PROVIDER_HOME_URL ?? "";
  },
  get brandHashRootUrl() {
    return process.env.EXPO_PUBLIC_BRAND_HASH_ROOT_URL ?? "";
  },
  /** Where some games ask for a deposit. */
  get depositMarkerHost() {
    return process.env.EXPO_PUBLIC_DEPOSIT_MARKER_HOST ?? "";
  },
  /** First pages of the product's sites: no place for a player who is in the app. */
  get siteRoots(): readonly string[] {
    return listOf(process.env.EXPO_PUBLIC_SITE_ROOTS);
  },
  /** The service that leads new players of some brands to their bank. */
  get bankRegistrationUrl() {
    return process.env.EXPO_PUBLIC_BANK_REGISTRATION_URL ?? "";
  },
  /** Hosts of that service whose pages belong into the phone's browser. */
  get bankRegistrationOutside(): readonly string[] {
    return listOf(process.env.EXPO_PUBLIC_BANK_REGISTRATION_OUTSIDE_HOSTS);
  },
  /** Hosts at which new players go on with a registration that began at their bank. */
  get bankRegistration(): readonly string[] {
    return listOf(process.env.EXPO_PUBLIC_BANK_REGISTRATION_HOSTS);
  },
  /** A bank whose own app takes over from payment pages: where that begins. */
  get paymentBankUrl() {
    return process.env.EXPO_PUBLIC_PAYMENT_BANK_URL ?? "";
  },
  /** The crypto exchange's payment page, which is made for a dark ground. */
  get exchangePaymentHost() {
    return process.env.EXPO_PUBLIC_EXCHANGE_PAYMENT_HOST ?? "";
  },
  /** The site of the service through which players know each other. */
  get socialUrl() {
    return process.env.EXPO_PUBLIC_SOCIAL_URL ?? "";
  },
  /** The site of the crypto games. */
  get kestromUrl() {
    return process.env.EXPO_PUBLIC_KESTROM_URL ?? "";
  },
};

const listOf = (text = ""): readonly string[] =>
  text
    .split(",")
    .map((item) => item.trim())
    .filter((item) => item !== "");
