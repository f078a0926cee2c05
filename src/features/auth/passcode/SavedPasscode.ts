import { pbkdf2 } from "@noble/hashes/pbkdf2.js";
import { sha256 } from "@noble/hashes/sha2.js";
import { bytesToHex, hexToBytes } from "@noble/hashes/utils.js";
import { randomBytes } from "@/core/platform/randomBytes";
import type { SecretStore } from "../SavedLogin";

const key = "PASS_CODE";

/** The passcode in the phone's keystore: a hash and its salt, from which nobody reads the digits. */
export class SavedPasscode {
  constructor(private readonly secrets: SecretStore) {}

  async save(passcode: string) {
    const salt = randomBytes(16);
    await this.secrets.saveSecret(key, `${bytesToHex(salt)}.${hash(passcode, salt)}`);
  }

  async matches(passcode: string): Promise<boolean> {
    const [salt, saved] = (await this.secrets.readSecret(key))?.split(".") ?? [];
    return salt !== undefined && hash(passcode, hexToBytes(salt)) === saved;
  }

  forget(): Promise<void> {
    return this.secrets.deleteSecret(key);
  }
}

const hash = (passcode: string, salt: Uint8Array) =>
  bytesToHex(pbkdf2(sha256, passcode, salt, { c: 1000, dkLen: 32 }));
