/*
 * Asks the player in two alerts, one after the other, to set up a passcode and then to switch on
 * biometrics. `show` leaves at once unless `isDue`; OK in the first alert leads to `setUp`, and OK
 * in the second to `enableBiometrics`. What it remembers between starts is the app version of the
 * last offer, kept in the preferences.
 */
import { loginValues } from "@/core/brand/loginValues";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { appVersion } from "@/core/platform/appVersion";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import type { PasscodeController } from "./PasscodeController";

const versionKey = "PASS_CODE_BUILD_VERSION";

/**
 * Offers players a passcode, and then biometrics, if their phone has these: once for each version of the
 * app.
 */
export class SecurityOffer {
  constructor(
    private readonly passcode: PasscodeController,
    private readonly preferences: Preferences,
  ) {}

  /** Does nothing if the offer isn't due. */
  show() {
    if (!this.isDue) return;
    // Saved before the alert opens, so a player who cancels isn't asked again until `appVersion`
    // changes.
    this.preferences.save(versionKey, appVersion);
    showAlert(translate("SETTINGS.SECURITY.BIOMETRIC"), {
      subtitle: translate("SETTINGS.SECURITY.BIOMETRIC_SETUP_ALERT_SUBTITLE"),
      primaryAction: { label: "OK", style: "ok", onPressed: () => this.setUp() },
      lastAction: {
        label: translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.CANCEL_BUTTON"),
        style: "cancel",
      },
    });
  }

  private get isDue(): boolean {
    const { security } = siteConfig().options.userProfileSettings;
    if (!loginValues.offersPasscode || !security.enabled || !currentUserId()) return false;
    // A phone without biometrics gets no offer at all, not even of the passcode alone.
    const { biometricAvailable, isPasscodeSetup } = this.passcode;
    if (!biometricAvailable || isPasscodeSetup) return false;
    return this.preferences.read(versionKey, "") !== appVersion;
  }

  private async setUp() {
    // The page's result isn't used: whether the player finished is read from the controller
    // afterwards.
    await openPage("PasscodePage", { flow: "setUp" });
    // Biometrics only unlock the app, and without a passcode it's never locked.
    if (!this.passcode.isPasscodeSetup) return;
    showAlert(translate("SETTINGS.SECURITY.BIOMETRIC_SHOW_BIOMETRIC_ALERT_TITLE"), {
      subtitle: translate("SETTINGS.SECURITY.BIOMETRIC_SHOW_BIOMETRIC_ALERT_SUBTITLE"),
      primaryAction: { label: "OK", style: "ok", onPressed: () => this.enableBiometrics() },
      lastAction: {
        label: translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.CANCEL_BUTTON_2"),
        style: "cancel",
      },
    });
  }

  private async enableBiometrics() {
    if (!(await this.passcode.enableBiometrics())) return;
    showToast(translate("SETTINGS.SECURITY.BIOMETRIC_ACTIVATE_TOAST"), { type: "success" });
  }
}
