import { reportError } from "@/core/diagnostics/reportError";
import { translate } from "@/core/localization/translate";
import type { BiometricPrompt } from "@/core/platform/biometrics";
import type { Preferences } from "@/core/platform/Preferences";

type Biometrics = typeof import("@/core/platform/biometrics");

const deferredKey = "BIOMETRIC_OPEN_SETTINGS_DEFERRED";

/** Recognises the player by their face or fingerprint. */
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

  /**
   * Asks for the player's fingerprint or face. Returns false if it isn't recognised, the player declines
   * or the phone has no biometrics.
   */
  async authenticate(): Promise<boolean> {
    return (await this.ask(this.biometrics.askForBiometrics)) === "recognised";
  }

  /** Like `authenticate`. On success, the biometrics that are now enrolled can unlock the app. */
  async trust(): Promise<boolean> {
    return (await this.ask(this.biometrics.trustKnownBiometrics)) === "recognised";
  }

  /** Returns "changed" if biometrics were enrolled after `trust`: they may be somebody else's. */
  unlock() {
    return this.ask(this.biometrics.askForTrustedBiometrics);
  }

  private async ask<Answer>(
    how: (prompt: BiometricPrompt) => Promise<Answer>,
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

  /**
   * Opens the phone's settings after every second failure, since the permission may be missing. A single
   * failure may be chance.
   */
  private async helpEverySecondTime() {
    const isSecond = this.preferences.read(deferredKey, false);
    this.preferences.save(deferredKey, !isSecond);
    if (isSecond) await this.openAppSettings();
  }
}
