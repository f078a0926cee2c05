const { existsSync } = require("node:fs");
const { join } = require("node:path");

const root = join(__dirname, "..");

// Expo has read the settings by now; what Gradle and CocoaPods start hasn't.
for (const file of [".env.local", ".env"]) {
  if (existsSync(join(root, file))) process.loadEnvFile(join(root, file));
}

/** The outside services that a build may have an account for. */
const services = [
  {
    name: "firebase",
    isUsed: Boolean(process.env.FIREBASE_FOLDER),
    libraries: ["app", "analytics", "crashlytics", "messaging", "remote-config"].map(
      (part) => `@react-native-firebase/${part}`,
    ),
    // What loads them, in `src/core/platform/`.
    users: ["analyticsService", "crashReports", "fetchRemoteValues", "pushMessages"],
  },
  {
    name: "appsFlyer",
    isUsed: process.env.APPSFLYER === "true",
    libraries: ["react-native-appsflyer"],
    users: ["attribution"],
  },
];

exports.hasAccount = (name) => services.some((service) => service.name === name && service.isUsed);

/** Without an account they are of no use, and stay out of the app. */
exports.idleServices = services.filter(({ isUsed }) => !isUsed);
