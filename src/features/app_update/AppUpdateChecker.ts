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
  /** Asks Google's store. */
  readonly hasStoreUpdate: () => Promise<boolean>;
  /** Asks Apple's. */
  readonly lookUpStoreApp: () => Promise<StoreApp>;
  /** It's as large as the app, and stays when that has been installed from it. */
  readonly deletePackage: () => void;
}

/** Nobody waits longer for a store before they can play. What it says later still shows in the menu. */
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

  /** Each start asks. The stores hear of it only where the site isn't content with this version. */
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
        // Whoever can't get the newer version plays on with this one.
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

/** Fails where one of them is no version. */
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
