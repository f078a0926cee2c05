import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { translate } from "@/core/localization/translate";
import { appVersion } from "@/core/platform/appVersion";
import type { detectInstallerStore } from "@/core/platform/detectInstallerStore";
import { openStorePage } from "@/core/platform/openStorePage";
import type { Preferences } from "@/core/platform/Preferences";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { RatePrompt } from "./RatePrompt";
import { readRateAppSettings } from "./readRateAppSettings";

const versionKey = "RATE_APP_VERSION";

/** Asks players to rate the app in the store: by itself when they know it well, or when they want to. */
export class RateAppController extends ChangeNotifier {
  /**
   * Whether the site asks for ratings. Also false after the player has closed the rating alert without
   * an answer, until the app starts again.
   */
  private isEnabled = false;
  private prompt?: RatePrompt;
  private hasAsked = false;

  constructor(
    private readonly preferences: Preferences,
    private readonly detectStore: typeof detectInstallerStore,
    private readonly version = appVersion,
  ) {
    super();
  }

  start() {
    const settings = readRateAppSettings();
    this.isEnabled = settings.enabled;
    this.prompt = new RatePrompt(this.preferences, settings);
    const lastVersion = this.preferences.read(versionKey, this.version);
    if (lastVersion !== this.version) this.prompt.clearDoNotOpenAgain();
    this.preferences.save(versionKey, this.version);
    this.notify();
  }

  /**
   * Whether the menu has an item for rating the app. Players who got the app elsewhere can't rate it in
   * the store.
   */
  get isOffered(): boolean {
    const isFromStore = runningPlatform === "ios" || this.detectStore() === "googlePlay";
    return this.isEnabled && isFromStore && this.prompt?.isAnswered === false;
  }

  /**
   * Asks for a rating if it's due, once no overlay is open, and only once per run. Dispose it when the
   * player leaves the page.
   */
  askWhenDue(): Disposer {
    return this.own(
      whenNoOverlay(() => this.ask()),
      "prompt",
    );
  }

  showRateAppDialog() {
    const { prompt } = this;
    if (!this.isEnabled || !prompt) return;
    const textOf = (name: string) => translate(`RATE_APP.MODAL.${name}`);
    const answer = () => {
      prompt.onAnswer();
      this.notify();
    };
    showAlert(textOf("TITLE"), {
      subtitle: textOf("MESSAGE"),
      primaryAction: {
        label: textOf("RATE_BUTTON"),
        style: "constructive",
        onPressed: () => {
          openStorePage(siteConfig().platforms.ios.appStoreId);
          answer();
        },
      },
      actions: [{ label: textOf("NO_BUTTON"), style: "cancel", onPressed: answer }],
      lastAction: { label: textOf("LATER_BUTTON"), style: "ok", onPressed: () => prompt.onLater() },
      onLeft: () => {
        prompt.onLater();
        this.isEnabled = false;
        this.notify();
      },
    });
  }

  private ask() {
    if (this.hasAsked || !this.prompt?.isDue) return;
    this.hasAsked = true;
    this.showRateAppDialog();
  }
}
