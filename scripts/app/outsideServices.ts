/** The services for which the sandbox stands in, by the settings that hold their addresses. */
const settings = [
  "EXPO_PUBLIC_CONFIG_SERVICE_URL",
  "EXPO_PUBLIC_IDENTITY_CHECK_URL",
  "EXPO_PUBLIC_LENDING_URL",
  "EXPO_PUBLIC_PLACES_URL",
  "EXPO_PUBLIC_PLAYER_ACTIVITY_URL",
  "EXPO_PUBLIC_RACING_FEED_URL",
  "EXPO_PUBLIC_RECAPTCHA_URL",
  "EXPO_PUBLIC_SHARE_IMAGE_URL",
  "EXPO_PUBLIC_TEAM_SEARCH_URL",
];

/** The addresses with which the app is built. Empty: a browser asks the host that it came from. */
export const outsideServices = (addressOf: (setting: string) => string): Record<string, string> =>
  Object.fromEntries(settings.map((setting) => [setting, addressOf(setting)]));
