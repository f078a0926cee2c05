import { fileURLToPath } from "node:url";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));

/** They put other pages, or all real ones, into the frame of the app, which others have loaded by then. */
const frameTests = ["src/app/{App,RootNavigator,lockedApp}.test.tsx"];

/** Those need a phone's own files and libraries: see tests/phones/. */
const phoneTests = "**/*.phone.test.*";

/** Most players live where clocks are changed twice a year. */
const env = { TZ: "Europe/Berlin" };

export default defineConfig({
  plugins: [react()],
  assetsInclude: ["**/*.riv"],
  define: { __DEV__: "true", "process.env.EXPO_OS": '"web"' },
  resolve: {
    mainFields: ["module", "browser", "main"],
    extensions: [".web.tsx", ".web.ts", ".web.js", ".tsx", ".ts", ".mjs", ".js", ".json"],
    alias: [
      { find: /^react-native$/, replacement: "react-native-web" },
      { find: /^expo-image$/, replacement: path("./tests/support/expoImage.ts") },
      { find: /^@rive-app\/canvas.*/, replacement: path("./tests/support/noRive.ts") },
      { find: /^@\//, replacement: path("./src/") },
      { find: /^~tests\//, replacement: path("./tests/kit/") },
    ],
  },
  test: {
    // Isolation would start each file afresh and take ten times as long; the test kit cleans up.
    isolate: false,
    // Tests take milliseconds, a few some seconds: a busy machine may take its time.
    testTimeout: 30_000,
    // Spies of one test would otherwise answer in the next.
    restoreMocks: true,
    // Each worker loads React and the document anew, which takes longer than most of the tests.
    maxWorkers: "50%",
    // What the app logged on the way helps only where a test failed.
    silent: "passed-only",
    experimental: { fsModuleCache: true },
    server: { deps: { inline: [/react-native/, /@react-navigation/, /expo/] } },
    projects: [
      {
        extends: true,
        test: {
          name: "app",
          include: ["src/**/*.test.{ts,tsx}"],
          exclude: [phoneTests, ...frameTests],
          environment: "happy-dom",
          env,
          setupFiles: ["./tests/kit/setup.ts"],
        },
      },
      {
        extends: true,
        test: {
          name: "frame",
          include: frameTests,
          isolate: true,
          environment: "happy-dom",
          env,
          setupFiles: ["./tests/kit/setup.ts"],
        },
      },
      {
        extends: true,
        test: {
          name: "tools",
          include: ["{sandbox,scripts}/**/*.test.ts"],
          environment: "node",
          // The settings of this machine alone stay out.
          env: { EXPO_NO_DOTENV: "1" },
        },
      },
      {
        extends: true,
        test: {
          name: "journeys",
          include: ["e2e/**/*.journey.ts"],
          environment: "node",
          testTimeout: 180_000,
          globalSetup: ["./e2e/support/shareBrowser.ts"],
        },
      },
    ],
  },
});
