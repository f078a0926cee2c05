import { log } from "@/core/diagnostics/log";
import type { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { nextBackoff } from "@/core/time/nextBackoff";
import { after } from "@/core/time/timers";
import { isJsonObject } from "../parsing/isJsonObject";
import { moneyOnHold } from "../session/moneyOnHold";
import { type CmsSettings, parseCmsSettings } from "./CmsSettings";
import { siteSettingsUrl } from "./cmsUrls";

/** Holds the partner's settings from the content service: none until they are loaded. */
export class CmsSettingsService extends ChangeNotifier {
  settings?: CmsSettings;
  private retryPause = nextBackoff();

  constructor(private readonly http: HttpClient) {
    super();
  }

  /** Never rejects: without a valid answer, the settings stay as they are. */
  async load() {
    const request = new AbortController();
    const dispose = this.own(() => request.abort());
    this.disposeOwned("retry");
    try {
      // Keeps the answer out of the log: it contains an access token.
      const options = { signal: request.signal, isRedacted: true };
      const { data } = await this.http.getJson(siteSettingsUrl(), options);
      if (!isJsonObject(data)) throw new TypeError("The settings must be an object.");
      this.settings = parseCmsSettings(data);
      moneyOnHold.setApart(this.settings.footer.showSeparatelyBonuses);
      this.notify();
    } catch (error) {
      log("cms", `Error in fetchConfig: ${error}`);
      if (error instanceof HttpError) this.loadLater();
    } finally {
      dispose();
    }
  }

  /** The settings include the taxes on payments, so the app must not run without them for long. */
  private loadLater() {
    this.own(
      after(this.retryPause, () => this.load()),
      "retry",
    );
    this.retryPause = nextBackoff(this.retryPause);
  }
}
