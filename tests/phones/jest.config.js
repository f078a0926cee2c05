const { resolve } = require("node:path");

const rootDir = resolve(__dirname, "../..");

// What the bundler would build into the app.
process.loadEnvFile(resolve(rootDir, ".env"));
process.env.EXPO_PUBLIC_ENVIRONMENT = "dev";
process.env.EXPO_PUBLIC_CONFIG_SERVICE_URL = "http://sandbox";

/** Packages that come as their authors wrote them, for a bundler to make something of. */
const asWritten = [
  ...["react-native", "@react-native", "@react-navigation", "expo", "@expo", "jest-react-native"],
  ...["@shopify/flash-list", "@noble", "@growthbook", "@walletconnect", "nitro-core", "@sumsub"],
];

/** One phone: its own files, such as "thing.ios.ts", and its own half of each library. */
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
    },
    transformIgnorePatterns: [`/node_modules/(?!${asWritten.join("|")})`],
    // Lists draw only what there is room for, and here nothing has a size.
    setupFiles: [...preset.setupFiles, "@shopify/flash-list/jestSetup"],
    setupFilesAfterEnv: ["<rootDir>/tests/phones/setup.ts"],
    clearMocks: true,
  };
}

// On a busy machine a test may take its time: each of its waits ends by itself, and tells what for.
module.exports = { projects: [phone("android"), phone("ios")], testTimeout: 180_000 };
