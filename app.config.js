const { version } = require("./package.json");
const { isUsed, usedServices } = require("./plugins/optionalServices");

const { APP_NAME, APP_ID, APP_BUILD, APP_IMAGES, APP_BACKGROUND: backgroundColor } = process.env;

const image = (name) => `${APP_IMAGES}/${name}.png`;

const accountFile = (name) =>
  isUsed("firebase") ? `${process.env.FIREBASE_FOLDER}/${name}` : undefined;

/** Players of other brands are never asked where they are. */
const checksLocation = Boolean(process.env.EXPO_PUBLIC_LOCATION_CHECK_URL);

/** Google's store refuses apps that install others, be it their own next version. */
const updatesItself = process.env.SELF_UPDATE === "true";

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
    permissions: [
      // Without it, web pages find no microphone.
      "android.permission.MODIFY_AUDIO_SETTINGS",
      ...(checksLocation
        ? ["android.permission.ACCESS_COARSE_LOCATION", "android.permission.ACCESS_FINE_LOCATION"]
        : []),
      ...(updatesItself ? ["android.permission.REQUEST_INSTALL_PACKAGES"] : []),
    ],
    blockedPermissions: [
      // Asked for by the template, for the windows of its developers.
      "android.permission.SYSTEM_ALERT_WINDOW",
      // It comes with the sensors, for their counter of steps. A shake is felt without it.
      "android.permission.ACTIVITY_RECOGNITION",
      // The phone's advertising number, where nobody would get it.
      ...(isUsed("firebase") || isUsed("appsFlyer")
        ? []
        : ["com.google.android.gms.permission.AD_ID"]),
    ],
    googleServicesFile: accountFile("google-services.json"),
  },
  ios: {
    bundleIdentifier: APP_ID,
    buildNumber: APP_BUILD,
    supportsTablet: false,
    infoPlist: {
      // Some games turn the page. The others stay upright by themselves.
      UISupportedInterfaceOrientations: ["Portrait", "LandscapeLeft", "LandscapeRight"].map(
        (orientation) => `UIInterfaceOrientation${orientation}`,
      ),
      // Web pages offer that for each of their pictures.
      NSPhotoLibraryAddUsageDescription: "Pictures that you save are added to your photos.",
      ...(checksLocation && {
        NSLocationWhenInUseUsageDescription:
          "Betting is allowed in some places only. Your location shows whether you are in one.",
      }),
    },
    googleServicesFile: accountFile("GoogleService-Info.plist"),
  },
  web: { bundler: "metro", output: "single", favicon: image("favicon") },
  plugins: [
    // The first has the last word.
    ...(isUsed("firebase") ? [] : ["./plugins/withoutApplePush"]),
    "./plugins/withUnsignedRelease",
    "./plugins/withFreshIntents",
    "expo-font",
    "expo-secure-store",
    ["expo-splash-screen", { image: image("splash-icon"), backgroundColor, imageWidth: 120 }],
    "expo-tracking-transparency",
    "expo-web-browser",
    ["expo-notifications", { icon: image("splash-icon") }],
    ["expo-screen-orientation", { initialOrientation: "PORTRAIT_UP" }],
    [
      "expo-quick-actions",
      {
        androidIcons: {
          ic_eye_inactive: {
            foregroundImage: "./assets/images/incognito-icon.png",
            backgroundColor: "#F5F5F5",
          },
        },
      },
    ],
    // A shake needs no right.
    ["expo-sensors", { motionPermission: false }],
    [
      "expo-local-authentication",
      { faceIDPermission: "Your face can open the app instead of the passcode." },
    ],
    [
      "expo-image-picker",
      {
        photosPermission: "Documents and pictures are sent to verify your account.",
        cameraPermission:
          "The camera takes pictures of documents to verify your account, or for our support.",
        microphonePermission:
          "The microphone records the sound of videos to verify your account, or for our support.",
      },
    ],
    ...(isUsed("firebase")
      ? [
          ["@react-native-firebase/app", { ios: { disableSPM: true } }],
          "@react-native-firebase/crashlytics",
          [
            "expo-build-properties",
            {
              ios: {
                useFrameworks: "static",
                // As frameworks of their own, they wouldn't find React Native's files.
                forceStaticLinking: usedServices.flatMap(({ pods }) => pods),
              },
            },
          ],
        ]
      : []),
    ...(isUsed("identityCheck")
      ? [
          [
            "./plugins/withIdentityCheck",
            {
              mavenRepository: process.env.SUMSUB_MAVEN_REPOSITORY,
              podSources: process.env.SUMSUB_POD_SOURCES.split(" ").filter(Boolean),
            },
          ],
        ]
      : []),
    ...(isUsed("appsFlyer") ? ["react-native-appsflyer", "./plugins/withOwnBackupRules"] : []),
    ...(isUsed("animations") ? ["./plugins/withLateAnimations"] : []),
  ],
};
