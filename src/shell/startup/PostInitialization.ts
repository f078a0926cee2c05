import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { startValues } from "@/core/brand/startValues";
import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import type { StartupLog } from "@/core/diagnostics/StartupLog";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { detectInstallerStore } from "@/core/platform/detectInstallerStore";
import { exitApp } from "@/core/platform/exitApp";
import { outsideServices } from "@/core/platform/outsideServices";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

const disclosureKey = "DISCLOSURE_ALERT_WAS_SHOWN";

/** Further answers within this time belong to the same tap. */
const registrationPause = 500;

/** What can wait until the player sees the main pages. */
export class PostInitialization extends ChangeNotifier {
  private isOpeningRegistration = false;
  private isChatStarted = false;

  constructor(
    private readonly backend: Backend,
    private readonly preferences: Preferences,
    private readonly log: StartupLog,
    private readonly detectStore: typeof detectInstallerStore,
  ) {
    super();
  }

  start() {
    if (!startValues.registersAtBank) return;
    this.own(this.backend.answers.listen((answer) => this.onRegistrationLinkAnswer(answer)));
  }

  /** The main navigation page calls this each time that it has been drawn anew. */
  run() {
    this.log.add("Start postInitialization");
    if (startValues.asksForConfirmation) askForConfirmation();
    this.showDisclosureAlertOnce();
    this.initSupportChat();
    this.log.add("postInitialization completed");
  }

  private onRegistrationLinkAnswer(answer: CustomCorvexAnswer) {
    if (answer.rid !== "GET_NL_REGISTRATION_LINK" || answer.error) return;
    const token = readJsonPath(answer, ["details", "Token"], "text");
    if (!token || this.isOpeningRegistration) return;
    this.isOpeningRegistration = true;
    openPage("RegistrationLinkPage", { token });
    this.own(
      after(registrationPause, () => {
        this.isOpeningRegistration = false;
      }),
    );
  }

  /** Google's store wants its users told what the app learns of them. */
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

function askForConfirmation() {
  showAlert(translate("CONFIRMATION_POPUP.TITLE"), {
    subtitle: translate("CONFIRMATION_POPUP.SUB_TITLE"),
    primaryAction: {
      label: translate("CONFIRMATION_POPUP.CONFIRM_BUTTON"),
      style: "constructive",
    },
    lastAction: {
      label: translate("CONFIRMATION_POPUP.CANCEL_BUTTON"),
      style: "cancel",
      onPressed: exitApp,
    },
  });
}
