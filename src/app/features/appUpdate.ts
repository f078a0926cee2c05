/*
 * Wires app updates into the app by joining platform functions and build settings to two objects.
 * The checker gets what it needs to look for a newer version, and the controller gets that checker
 * along with the means to install one. Both work on the same updatePackage.
 */
import { NetworkLog } from "@/core/backend/NetworkLog";
import { buildSettings } from "@/core/config/buildSettings";
import { appVersion } from "@/core/platform/appVersion";
import { detectInstallerStore } from "@/core/platform/detectInstallerStore";
import { runningPlatform as platform } from "@/core/platform/runningPlatform";
import { hasStoreUpdate, startStoreUpdate } from "@/core/platform/storeUpdate";
import { updatePackage } from "@/core/platform/updatePackage";
import { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";
import { AppUpdateController } from "@/features/app_update/AppUpdateController";
import { lookUpStoreApp } from "@/features/app_update/lookUpStoreApp";
import { appUpdateRoutes } from "@/features/app_update/routes";
import ar from "@/features/app_update/texts/ar.json";
import de from "@/features/app_update/texts/de.json";
import en from "@/features/app_update/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Checks for new versions of the app, and installs them. */
export const appUpdate: Feature = {
  register(services) {
    // The checker has a lazy row, while the controller below has none.
    services.registerLazy(
      AppUpdateChecker,
      () =>
        new AppUpdateChecker({
          version: appVersion,
          platform,
          detectStore: detectInstallerStore,
          hasStoreUpdate,
          // The address is read from the build settings at each lookup, and the checker needn't
          // know about them.
          lookUpStoreApp: () => lookUpStoreApp(buildSettings.storeLookupUrl),
          // Wrapped in a function so that delete is called on updatePackage; passed bare, the
          // method would lose its "this".
          deletePackage: () => updatePackage.delete(),
        }),
    );
    // The target is the package that the checker's deletePackage removes, so the two must keep
    // pointing to the same object.
    services.registerFactory(
      AppUpdateController,
      () =>
        new AppUpdateController({
          checker: services.get(AppUpdateChecker),
          platform,
          startStoreUpdate,
          target: updatePackage,
          networkLog: services.get(NetworkLog),
          packageHost: buildSettings.packageHost,
        }),
    );
  },
  rows: [row({ type: AppUpdateChecker, when: "lazy" })],
  routes: appUpdateRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
