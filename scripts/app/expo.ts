export const expo = "node_modules/expo/bin/cli";

/** Keeps Expo from prompts, telemetry and the internet. */
export const quietExpo = {
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  // Expo must not rewrite our tsconfig.json.
  EXPO_NO_TYPESCRIPT_SETUP: "1",
  // Keeps React Native from downloading a window for its debugger at every start.
  EXPO_UNSTABLE_HEADLESS: "1",
};

/**
 * For builds under test: the same on every machine, whatever is in `.env.local`, and whatever the
 * partner has put into `assets/config/`.
 */
export const testedExpo = {
  ...quietExpo,
  CI: "1",
  EXPO_NO_DOTENV: "1",
  BUILT_IN_CONFIG: "sandbox/appConfig.json",
};
