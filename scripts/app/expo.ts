export const expo = "node_modules/expo/bin/cli";

/** Settings that keep Expo from questions, telemetry and the internet. */
export const quietExpo = {
  EXPO_OFFLINE: "1",
  EXPO_NO_TELEMETRY: "1",
  // tsconfig.json is ours.
  EXPO_NO_TYPESCRIPT_SETUP: "1",
  // Otherwise React Native downloads a window for its debugger at every start.
  EXPO_UNSTABLE_HEADLESS: "1",
};

/**
 * For apps that are built to be tested: all the same, whatever this machine's `.env.local` says and the
 * partner has written into `assets/config/`.
 */
export const testedExpo = {
  ...quietExpo,
  CI: "1",
  EXPO_NO_DOTENV: "1",
  BUILT_IN_CONFIG: "sandbox/appConfig.json",
};
