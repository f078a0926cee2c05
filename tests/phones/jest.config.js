const { resolve } = require("node:path");

const rootDir = resolve(__dirname, "../..");

// Environment variables that the bundler would build in.
process.loadEnvFile(resolve(rootDir, ".env"));
process.env.EXPO_PUBLIC_ENVIRONMENT = "dev";
process.env.EXPO_PUBLIC_CONFIG_SERVICE_URL = "http://sandbox";

/** Packages that aren't published as plain JavaScript, and so must be transformed. */
const asWritten = [
  ...["react-native", "@react-native", "@react-navigation", "expo", "@expo", "jest-react-native"],
  ...["@shopify/flash-list", "@noble", "@growthbook", "@walletconnect", "@sumsub"],
];

/**
 * The configuration for one platform, with its own files ("thing.ios.ts") and its part of each library.
 */
function phone(platform) {
  const { watchPlugins, ...preset } = require(`jest-expo/${platform}/jest-preset`);
  return {
    ...preset,
    displayName: platform,
    rootDir,
    roots: ["src", "sandbox", "tests/phones"].map((folder) => `<rootDir>/${folder}`),
    testMatch: ["**/*.phone.test.ts?(x)"],
    transform: {
      ...preset.transform,
      "\\.[jt]sx?$": ["<rootDir>/tests/phones/readCode.js", { platform }],
      "\\.riv$": "jest-expo/src/preset/assetFileTransformer.js",
    },
    transformIgnorePatterns: [`/node_modules/(?!${asWritten.join("|")})`],
    // Mocks the layout: without one, lists would render no items.
    setupFiles: [...preset.setupFiles, "@shopify/flash-list/jestSetup"],
    setupFilesAfterEnv: ["<rootDir>/tests/phones/setup.ts"],
    clearMocks: true,
  };
}

// High, for busy machines: each `waitFor` times out earlier, and says what it waited for.
module.exports = { projects: [phone("android"), phone("ios")], testTimeout: 180_000 };
