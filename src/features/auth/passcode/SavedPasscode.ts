import { pbkdf2 } from "@noble/hashes/pbkdf2.js";
import { sha256 } from "@noble/hashes/sha2.js";
import { bytesToHex, hexToBytes } from "@noble/hashes/utils.js";
import { reportError } from "@/core/diagnostics/reportError";
import type { Preferences } from "@/core/platform/Preferences";
import { randomBytes } from "@/core/platform/randomBytes";
import type { SecretStore } from "../SavedLogin";

const secret = "PASS_CODE";

const keys = {
  player: "PASS_CODE_USER",
  biometrics: "IS_BIOMETRIC_SETUP",
  wrongEntries: "PASS_CODE_WRONG_ENTRIES",
};

/**
 * The stored passcode. Only its hash and salt are in the keystore; the preferences have its accounts and
 * settings.
 */
export class SavedPasscode {
  constructor(
    private readonly secrets: SecretStore,
    private readonly preferences: Preferences,
  ) {}

  /** Whether this phone has a passcode, whoever's it is. */
  get isSet(): boolean {
    return this.accounts.length > 0;
  }

  /** Whether the passcode belongs to the player with this account. */
  isOf(accountId: string): boolean {
    return this.accounts.includes(accountId);
  }

  /** Extends the passcode to another account of the same player, who has one for each currency. */
  joinAccounts(one: string, other: string) {
    if (this.isOf(one) === this.isOf(other)) return;
    this.preferences.save(keys.player, [...new Set([...this.accounts, one, other])].join());
  }

  /** Whether biometrics can stand in for the passcode. */
  get hasBiometrics(): boolean {
    return this.preferences.read(keys.biometrics, false);
  }

  setBiometrics(isOn: boolean) {
    if (isOn) this.preferences.save(keys.biometrics, true);
    else this.preferences.remove(keys.biometrics);
  }

  /** Throws if the phone can't store it. */
  async save(passcode: string, playerId: string) {
    const salt = randomBytes(16);
    await this.secrets.saveSecret(secret, `${bytesToHex(salt)}.${hash(passcode, salt)}`);
    // The settings of a former passcode may be another player's.
    for (const key of Object.values(keys)) this.preferences.remove(key);
    if (this.preferences.save(keys.player, playerId)) return;
    this.forget();
    throw new Error("The phone can't store whose passcode this is.");
  }

  async matches(passcode: string): Promise<boolean> {
    try {
      const [salt, saved] = (await this.secrets.readSecret(secret))?.split(".") ?? [];
      return salt !== undefined && hash(passcode, hexToBytes(salt)) === saved;
    } catch (error) {
      reportError(error, "passcode");
      return false;
    }
  }

  /**
   * Also true for a former installation's passcode, since keystores may survive when the app is deleted.
   */
  async isInKeystore(): Promise<boolean> {
    try {
      return (await this.secrets.readSecret(secret)) !== null;
    } catch (error) {
      reportError(error, "passcode");
      return true;
    }
  }

  /** Returns the number of wrong entries. It's stored, so that a restart gives no new tries. */
  countWrongEntry(): number {
    const wrongEntries = this.preferences.read(keys.wrongEntries, 0) + 1;
    this.preferences.save(keys.wrongEntries, wrongEntries);
    return wrongEntries;
  }

  forgiveWrongEntries() {
    this.preferences.remove(keys.wrongEntries);
  }

  private get accounts(): readonly string[] {
    return this.preferences.read(keys.player, "").split(",").filter(Boolean);
  }

  forget() {
    for (const key of Object.values(keys)) this.preferences.remove(key);
    this.secrets.deleteSecret(secret).catch((error) => reportError(error, "passcode"));
  }
}

const hash = (passcode: string, salt: Uint8Array) =>
  bytesToHex(pbkdf2(sha256, passcode, salt, { c: 1000, dkLen: 32 }));
