import type { FirebaseApp } from "@react-native-firebase/app";
import type { JsonObject } from "@/core/backend/protocol";
import { firebaseProject } from "./firebaseProject";

const settings = { fetchTimeoutMillis: 60_000, minimumFetchIntervalMillis: 60_000 };

/**
 * Remote Config through Firebase's library: the values of the brand's own project, overridden by those
 * of the project shared by all brands.
 */
export async function fetchRemoteValues(): Promise<JsonObject | undefined> {
  const { getApp } = await import("@react-native-firebase/app");
  const ofBrand = await fetchFrom(getApp());
  const shared = firebaseProject.projectId ? await fetchFrom(await openProject()) : {};
  return { ...ofBrand, ...shared };
}

async function fetchFrom(app: FirebaseApp): Promise<JsonObject> {
  const library = await import("@react-native-firebase/remote-config");
  const remoteConfig = library.getRemoteConfig(app);
  remoteConfig.settings = settings;
  await library.fetchAndActivate(remoteConfig);
  const values = Object.entries(library.getAll(remoteConfig));
  return Object.fromEntries(values.map(([name, value]) => [name, value.asString()]));
}

async function openProject(): Promise<FirebaseApp> {
  const { getApps, initializeApp } = await import("@react-native-firebase/app");
  const name = "main";
  const { appId } = firebaseProject;
  const options = {
    ...firebaseProject,
    // The sender id is part of the app id.
    messagingSenderId: appId.split(":")[1] ?? "",
    databaseURL: "",
    storageBucket: "",
  };
  return getApps().find((app) => app.name === name) ?? initializeApp(options, name);
}
