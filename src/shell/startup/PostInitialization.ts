import { startValues } from "@/core/brand/startValues";
import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import type { StartupLog } from "@/core/diagnostics/StartupLog";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { detectInstallerStore } from "@/core/platform/detectInstallerStore";
import { outsideServices } from "@/core/platform/outsideServices";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { askForConfirmation } from "./askForConfirmation";

const disclosureKey = "DISCLOSURE_ALERT_WAS_SHOWN";

/** The part of start-up that can wait until the player sees the main pages. */
export class PostInitialization extends ChangeNotifier {
  private isChatStarted = false;
  private hasAsked = false;

  constructor(
    private readonly preferences: Preferences,
    private readonly log: StartupLog,
    private readonly detectStore: typeof detectInstallerStore,
  ) {
    super();
  }

  /** Called each time the main navigation page mounts. */
  run() {
    this.log.add("Start postInitialization");
    this.askOnce();
    this.initSupportChat();
    this.log.add("postInitialization completed");
  }

  /** The first questions may still be open when a new language remounts the page. */
  private askOnce() {
    if (this.hasAsked) return;
    this.hasAsked = true;
    if (startValues.asksForConfirmation) this.own(askForConfirmation());
    this.showDisclosureAlertOnce();
  }

  /** Google Play requires apps to tell users which data they collect. */
  private showDisclosureAlertOnce() {
    if (this.preferences.read(disclosureKey, false) || this.detectStore() !== "googlePlay") return;
    showAlert(translate("DISCLOSURE.MODAL.TITLE"), {
      subtitle: translate("DISCLOSURE.MODAL.DESCRIPTION"),
      primaryAction: {
        label: translate("DISCLOSURE.MODAL.BUTTON.AGREE"),
        style: "ok",
        onPressed: () => this.preferences.save(disclosureKey, true),
      },
    });
  }

  private initSupportChat() {
    const { enabled, appId, appKey, domain } = siteConfig().support.freshChat;
    if (!enabled) return;
    this.log.add("Initializing FreshChat");
    if (this.isChatStarted || !appId || !appKey || !domain) return;
    this.isChatStarted = true;
    outsideServices()
      .supportChat.start({ appId, appKey, domain })
      .catch((error) => reportError(error, "support chat"));
  }
}
