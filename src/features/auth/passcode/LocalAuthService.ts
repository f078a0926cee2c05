import { reportError } from "@/core/diagnostics/reportError";
import { translate } from "@/core/localization/translate";
import type { Preferences } from "@/core/platform/Preferences";

const deferredKey = "BIOMETRIC_OPEN_SETTINGS_DEFERRED";

/** Has the phone recognise the player by face or finger. */
export class LocalAuthService {
  constructor(
    private readonly biometrics: typeof import("@/core/platform/biometrics"),
    private readonly openAppSettings: () => Promise<void>,
    private readonly preferences: Preferences,
  ) {}

  async isAvailable(): Promise<boolean> {
    try {
      return await this.biometrics.hasBiometrics();
    } catch (error) {
      reportError(error, "biometrics");
      return false;
    }
  }

  /** False also when the player doesn't want to, or the phone can't ask. */
  async authenticate(): Promise<boolean> {
    if (!(await this.isAvailable())) return false;
    try {
      const answer = await this.biometrics.askForBiometrics({
        reason: translate("LOCAL_AUTH_SERVICE.LOCALIZE_REASON"),
        cancelLabel: translate("LOCAL_AUTH_SERVICE.CANCEL_BUTTON_A"),
      });
      if (answer === "unable") await this.helpEverySecondTime();
      return answer === "recognised";
    } catch (error) {
      reportError(error, "biometrics");
      return false;
    }
  }

  /** Once may be chance. After that, the phone's settings may be what keeps the app from asking. */
  private async helpEverySecondTime() {
    const isSecond = this.preferences.read(deferredKey, false);
    this.preferences.save(deferredKey, !isSecond);
    if (isSecond) await this.openAppSettings();
  }
}
