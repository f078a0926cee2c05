import { Platform } from "react-native";

/** The project at Firebase that holds the remote configuration. */
export interface FirebaseProject {
  /** Empty where the app has none. */
  readonly projectId: string;
  readonly appId: string;
  readonly apiKey: string;
}

const apps = {
  android: {
    appId: process.env.EXPO_PUBLIC_FIREBASE_APP_ID_ANDROID ?? "",
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY_ANDROID ?? "",
  },
  ios: {
    appId: process.env.EXPO_PUBLIC_FIREBASE_APP_ID_IOS ?? "",
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY_IOS ?? "",
  },
  default: {
    appId: process.env.EXPO_PUBLIC_FIREBASE_APP_ID_WEB ?? "",
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY_WEB ?? "",
  },
};

/** Set at build time: see `.env`. */
export const firebaseProject: FirebaseProject = {
  projectId: process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID ?? "",
  ...Platform.select(apps),
};
