const { version } = require("./package.json");
const { hasAccount } = require("./plugins/accounts");

const { APP_NAME, APP_ID, APP_BUILD, APP_IMAGES, APP_BACKGROUND: backgroundColor } = process.env;

const image = (name) => `${APP_IMAGES}/${name}.png`;

const accountFile = (name) =>
  hasAccount("firebase") ? `${process.env.FIREBASE_FOLDER}/${name}` : undefined;

/** What the stores and the phones know of the app. `.env` tells what each brand has of its own. */
module.exports = {
  name: APP_NAME,
  slug: process.env.EXPO_PUBLIC_BRAND,
  version,
  scheme: "dud",
  orientation: "portrait",
  userInterfaceStyle: "automatic",
  icon: image("icon"),
  backgroundColor,
  platforms: ["android", "ios", "web"],
  android: {
    package: APP_ID,
    versionCode: Number(APP_BUILD),
    adaptiveIcon: { foregroundImage: image("adaptive-icon"), backgroundColor },
    // Brought back on another phone, what the libraries keep would pass that one off as this.
    allowBackup: false,
    blockedPermissions: [
      // Asked for by the template, for the windows of its developers.
      "android.permission.SYSTEM_ALERT_WINDOW",
      // The phone's advertising number, where nobody would get it.
      ...(hasAccount("firebase") || hasAccount("appsFlyer")
        ? []
        : ["com.google.android.gms.permission.AD_ID"]),
    ],
    googleServicesFile: accountFile("google-services.json"),
  },
  ios: {
    bundleIdentifier: APP_ID,
    buildNumber: APP_BUILD,
    supportsTablet: false,
    // Some games turn the page. The others stay upright by themselves.
    infoPlist: {
      UISupportedInterfaceOrientations: ["Portrait", "LandscapeLeft", "LandscapeRight"].map(
        (orientation) => `UIInterfaceOrientation${orientation}`,
      ),
    },
    googleServicesFile: accountFile("GoogleService-Info.plist"),
  },
  web: { bundler: "metro", output: "single", favicon: image("favicon") },
  plugins: [
    "./plugins/withUnsignedRelease",
    "./plugins/withFreshIntents",
    "expo-font",
    "expo-secure-store",
    ["expo-splash-screen", { image: image("splash-icon"), backgroundColor, imageWidth: 120 }],
    "expo-tracking-transparency",
    ["expo-notifications", { icon: image("splash-icon") }],
    ["expo-screen-orientation", { initialOrientation: "PORTRAIT_UP" }],
    "expo-quick-actions",
    [
      "expo-local-authentication",
      { faceIDPermission: "Your face can open the app instead of the passcode." },
    ],
    [
      "expo-image-picker",
      {
        photosPermission: "Documents and pictures are sent to verify your account.",
        cameraPermission: "The camera takes pictures of documents to verify your account.",
        microphonePermission: false,
      },
    ],
    ...(hasAccount("firebase")
      ? [
          ["@react-native-firebase/app", { ios: { disableSPM: true } }],
          "@react-native-firebase/crashlytics",
          ["expo-build-properties", { ios: { useFrameworks: "static" } }],
        ]
      : []),
    ...(hasAccount("appsFlyer") ? ["react-native-appsflyer", "./plugins/withOwnBackupRules"] : []),
  ],
};
