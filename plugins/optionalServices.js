const { existsSync } = require("node:fs");
const { join } = require("node:path");

const root = join(__dirname, "..");

// Expo has read the settings by now, unless told not to; what Gradle and CocoaPods start hasn't.
for (const file of process.env.EXPO_NO_DOTENV ? [".env"] : [".env.local", ".env"]) {
  if (existsSync(join(root, file))) process.loadEnvFile(join(root, file));
}

/** The outside services that a build can do without. */
const services = [
  {
    name: "firebase",
    isUsed: Boolean(process.env.FIREBASE_FOLDER),
    libraries: ["app", "analytics", "crashlytics", "messaging", "remote-config"].map(
      (part) => `@react-native-firebase/${part}`,
    ),
    pods: ["RNFBApp", "RNFBAnalytics", "RNFBCrashlytics", "RNFBMessaging", "RNFBRemoteConfig"],
    // What loads them, in `src/core/platform/`.
    users: ["analyticsService", "crashReports", "fetchRemoteValues", "pushMessages"],
  },
  {
    name: "appsFlyer",
    isUsed: process.env.APPSFLYER === "true",
    libraries: ["react-native-appsflyer"],
    pods: ["react-native-appsflyer"],
    users: ["attribution"],
  },
  {
    name: "identityCheck",
    isUsed: Boolean(process.env.SUMSUB_MAVEN_REPOSITORY || process.env.SUMSUB_POD_SOURCES),
    libraries: ["@sumsub/react-native-mobilesdk-module"],
    pods: ["react-native-mobilesdk-module"],
    users: ["openIdentityCheck"],
  },
  {
    name: "freshchat",
    isUsed: process.env.FRESHCHAT === "true",
    libraries: ["react-native-freshchat-sdk"],
    pods: ["RNFreshchatSDK"],
    users: ["freshchat"],
  },
  {
    name: "cryptoWallets",
    isUsed: process.env.EXPO_PUBLIC_CRYPTO_WALLETS !== "false",
    libraries: ["@walletconnect/react-native-compat", "@walletconnect/sign-client"],
    pods: [],
    // Nobody calls it where the app knows no wallets.
    users: [],
  },
  {
    name: "animations",
    isUsed: process.env.ANIMATIONS !== "false",
    libraries: [
      "@rive-app/react-native",
      "@rive-app/canvas-lite",
      "@rive-app/canvas-lite/rive.wasm",
    ],
    pods: [],
    // `RivePlayer` finds an empty library then, and drawings stand still.
    users: [],
  },
];

exports.isUsed = (name) => services.some((service) => service.name === name && service.isUsed);

exports.usedServices = services.filter(({ isUsed }) => isUsed);

/** They stay out of the app. */
exports.idleServices = services.filter(({ isUsed }) => !isUsed);
