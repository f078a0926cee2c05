import type { NetworkLog } from "@/core/backend/NetworkLog";
import { currentFlavor } from "@/core/brand/currentFlavor";
import { siteConfig } from "@/core/config/siteConfig";
import { log } from "@/core/diagnostics/log";
import { reportError } from "@/core/diagnostics/reportError";
import { openUrl } from "@/core/links/openUrl";
import type { UpdatePackage } from "@/core/platform/updatePackage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { AppUpdateChecker } from "./AppUpdateChecker";
import { downloadPackage } from "./downloadPackage";

interface Services {
  readonly checker: Pick<AppUpdateChecker, "installerStore" | "storePage">;
  readonly platform: "android" | "ios";
  readonly startStoreUpdate: () => Promise<boolean>;
  readonly target: UpdatePackage;
  readonly networkLog: NetworkLog;
  /** The host of the packages, for brands whose site names no address. */
  readonly packageHost: string;
}

/** Gets the newer version: from the store that the app came from, or as a package. */
export class AppUpdateController extends ChangeNotifier {
  /** Whether the app downloads the package itself. */
  isSelfUpdating = false;
  /** The downloaded share of the package, from 0 to 1. */
  progress = 0;
  failed = false;
  readyToInstall = false;

  constructor(private readonly services: Services) {
    super();
  }

  /** `goOn` opens the main pages. It's called if the update can't be had. */
  async update(goOn: () => void) {
    const { checker, platform } = this.services;
    if (platform === "ios") {
      if (checker.storePage) openUrl(checker.storePage);
      else goOn();
    } else if (checker.installerStore === "googlePlay") {
      const isTaken = await this.letStoreUpdate();
      // If the page is closed, the player has gone on already.
      if (!isTaken && !this.isDisposed) goOn();
    } else {
      this.isSelfUpdating = true;
      await this.downloadUpdate();
    }
  }

  async downloadUpdate() {
    this.resetUpdateProgress();
    const request = new AbortController();
    this.own(() => request.abort(), "download");
    try {
      await this.fetchPackage(request.signal);
    } catch (error) {
      if (request.signal.aborted) return;
      log("app update", `Not downloaded: ${error}`);
      return this.fail();
    }
    await this.installUpdate();
  }

  /**
   * Opens the system's installer. `readyToInstall` stays true, so that players who decline there can try
   * again.
   */
  async installUpdate() {
    this.readyToInstall = true;
    this.notify();
    try {
      await this.services.target.install();
    } catch (error) {
      reportError(error, "app update");
      this.fail();
    }
  }

  resetUpdateProgress() {
    this.progress = 0;
    this.failed = false;
    this.readyToInstall = false;
    this.notify();
  }

  private fail() {
    this.failed = true;
    this.notify();
  }

  private async letStoreUpdate(): Promise<boolean> {
    try {
      return await this.services.startStoreUpdate();
    } catch (error) {
      log("app update", `The store won't: ${error}`);
      return false;
    }
  }

  private async fetchPackage(signal: AbortSignal) {
    const { target, networkLog, packageHost } = this.services;
    const rid = findPackageAddress(packageHost);
    networkLog.addRequest({ rid, params: null });
    await downloadPackage({
      address: rid,
      target,
      signal,
      onProgress: (progress) => {
        // Notifies once per percent: chunks arrive by the thousand.
        const percent = Math.floor(progress * 100) / 100;
        if (signal.aborted || percent === this.progress) return;
        this.progress = percent;
        this.notify();
      },
    });
    networkLog.addResponse({ rid, data: null });
  }
}

/**
 * The address of the brand's newest package: the site's, or else the default one on the packages' host.
 */
function findPackageAddress(host: string): string {
  const { name } = currentFlavor();
  return siteConfig().platforms.android.updateUrl || `${host}/pelmaro/${name}/${name}.apk`;
}
