import { siteConfig } from "@/core/config/siteConfig";
import { log } from "@/core/diagnostics/log";
import { reportError } from "@/core/diagnostics/reportError";
import type { InstallerStore } from "@/core/platform/detectInstallerStore";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { StoreApp } from "./lookUpStoreApp";

/** "needUpdate": the site no longer works with this version. */
export type AppUpdateStatus = "needUpdate" | "recommendUpdate" | "notNeedUpdate";

/** The installed app, and what its store knows of it. */
export interface InstalledApp {
  readonly version: string;
  readonly platform: "android" | "ios";
  readonly detectStore: () => InstallerStore;
  /** Asks Google Play for a newer version. */
  readonly hasStoreUpdate: () => Promise<boolean>;
  /** Looks the app up in Apple's App Store. */
  readonly lookUpStoreApp: () => Promise<StoreApp>;
  /** Deletes the downloaded package, which is as large as the app and stays after the installation. */
  readonly deletePackage: () => void;
}

/** In ms. After that, players don't wait for the store. A later answer still shows in the menu. */
const timeout = 3000;

/** Whether the app should be updated, and where the newer version comes from. */
export class AppUpdateChecker extends ChangeNotifier {
  status: AppUpdateStatus = "notNeedUpdate";
  installerStore: InstallerStore = "sideload";
  /** On iPhones: the app's page in the store. */
  storePage?: string;

  constructor(private readonly app: InstalledApp) {
    super();
  }

  /** Called at each start. Asks the store only if the site wants a newer version than this one. */
  async checkAppUpdate(): Promise<AppUpdateStatus> {
    this.leaveLastUpdate();
    try {
      const wanted = findWantedUpdate(this.app.version);
      if (wanted !== "notNeedUpdate") await this.askStore(wanted);
    } catch (error) {
      log("app update", `Not checked: ${error}`);
    }
    return this.status;
  }

  private leaveLastUpdate() {
    try {
      this.app.deletePackage();
    } catch (error) {
      reportError(error, "app update");
    }
  }

  private askStore(wanted: AppUpdateStatus): Promise<void> {
    return new Promise((resolve) => {
      const stopWaiting = this.own(after(timeout, resolve));
      this.isInStore()
        .then((isThere) => {
          this.status = isThere ? wanted : "notNeedUpdate";
          this.notify();
        })
        // If the newer version can't be had, players go on with this one.
        .catch((error) => log("app update", `The store doesn't say: ${error}`))
        .finally(() => {
          stopWaiting();
          resolve();
        });
    });
  }

  private async isInStore(): Promise<boolean> {
    const { version, platform, detectStore, hasStoreUpdate, lookUpStoreApp } = this.app;
    if (platform === "ios") {
      const found = await lookUpStoreApp();
      this.storePage = found.page;
      return isOlderVersion(version, found.version);
    }
    this.installerStore = detectStore();
    return this.installerStore !== "googlePlay" || hasStoreUpdate();
  }
}

function findWantedUpdate(version: string): AppUpdateStatus {
  const { current, min } = siteConfig().versions;
  if (!isOlderVersion(version, current)) return "notNeedUpdate";
  return isOlderVersion(version, min) ? "needUpdate" : "recommendUpdate";
}

/** Throws if one of them isn't a version. */
function isOlderVersion(version: string, than: string): boolean {
  const others = readVersion(than);
  const differences = readVersion(version).map((number, index) => number - (others[index] ?? 0));
  return (differences.find(Boolean) ?? 0) < 0;
}

/** The first three numbers: "2.0" is 2.0.0. */
function readVersion(text: string): readonly number[] {
  if (!/^\d+(?:\.\d+)*$/.test(text.trim())) throw new Error(`"${text}" is no version.`);
  const [major = 0, minor = 0, patch = 0] = text.split(".").map(Number);
  return [major, minor, patch];
}
