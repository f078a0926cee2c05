import { reportError } from "@/core/diagnostics/reportError";
import { translate } from "@/core/localization/translate";
import type { BiometricQuestion } from "@/core/platform/biometrics";
import type { Preferences } from "@/core/platform/Preferences";

type Biometrics = typeof import("@/core/platform/biometrics");

const deferredKey = "BIOMETRIC_OPEN_SETTINGS_DEFERRED";

/** Has the phone recognise the player by face or finger. */
export class LocalAuthService {
  constructor(
    private readonly biometrics: Biometrics,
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
    return (await this.ask(this.biometrics.askForBiometrics)) === "recognised";
  }

  /** The same; from now on, the faces and fingers that the phone knows may unlock the app. */
  async trust(): Promise<boolean> {
    return (await this.ask(this.biometrics.trustKnownBiometrics)) === "recognised";
  }

  /** "changed": the phone has learnt new faces or fingers since, and whose they are nobody knows. */
  unlock() {
    return this.ask(this.biometrics.askForTrustedBiometrics);
  }

  private async ask<Answer>(
    how: (question: BiometricQuestion) => Promise<Answer>,
  ): Promise<Answer | "unable"> {
    if (!(await this.isAvailable())) return "unable";
    try {
      const answer = await how({
        reason: translate("LOCAL_AUTH_SERVICE.LOCALIZE_REASON"),
        cancelLabel: translate("LOCAL_AUTH_SERVICE.CANCEL_BUTTON_A"),
      });
      if (answer === "unable") await this.helpEverySecondTime();
      return answer;
    } catch (error) {
      reportError(error, "biometrics");
      return "unable";
    }
  }

  /** Once may be chance. After that, the phone's settings may be what keeps the app from asking. */
  private async helpEverySecondTime() {
    const isSecond = this.preferences.read(deferredKey, false);
    this.preferences.save(deferredKey, !isSecond);
    if (isSecond) await this.openAppSettings();
  }
}
