/** Environment variables with the URLs of services that the sandbox replaces. */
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

/**
 * Returns the environment variables with the URLs of all services that the sandbox replaces. An empty
 * URL stands for the host that the app was loaded from.
 */
export const outsideServices = (addressOf: (setting: string) => string): Record<string, string> =>
  Object.fromEntries(settings.map((setting) => [setting, addressOf(setting)]));
