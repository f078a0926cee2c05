import { reportError } from "@/core/diagnostics/reportError";
import type { Preferences } from "@/core/platform/Preferences";
import type { PlayerSession } from "./PlayerSession";
import type { LoginExtras } from "./sessionRequests";

/** The phone's keystore, or a Map in a test. */
export type SecretStore = typeof import("@/core/platform/secureStore");

export interface Credentials {
  readonly username: string;
  readonly password: string;
  /** Whether the player has chosen to log in by username, e-mail address or phone number. */
  readonly extras?: Pick<LoginExtras, "loginType">;
}

/**
 * The login that the phone remembers for the next start. Its steps run one after another, so that a
 * `forget` right after a `save` wins. If the keystore fails, nothing is remembered.
 */
export class SavedLogin {
  private last: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly secrets: SecretStore,
    private readonly preferences: Preferences,
  ) {}

  /** The player's id; empty if no login is saved. */
  get userId(): string {
    return this.preferences.read("user_id", "");
  }

  /** The main account's currency, if the saved login belongs to an account in another one. */
  get parentCurrency(): string {
    return this.preferences.read("PARENT_CURRENCY", "");
  }

  saveParentCurrency(currency: string) {
    if (currency) this.preferences.save("PARENT_CURRENCY", currency);
    else this.preferences.remove("PARENT_CURRENCY");
  }

  readSession(): Promise<PlayerSession | undefined> {
    return this.next(async () => {
      const authToken = await this.readToken();
      const { userId } = this;
      return authToken && userId ? { userId, authToken } : undefined;
    });
  }

  /** Name and password, to fill in a login form or to log in again. */
  readCredentials(): Promise<Credentials | undefined> {
    return this.next(async () => {
      if (!this.userId) return undefined;
      const username = await this.secrets.readSecret("username");
      const password = await this.secrets.readSecret("password");
      if (!username || !password) return undefined;
      const loginType = Number(await this.secrets.readSecret("login_type"));
      return { username, password, extras: loginType ? { loginType } : undefined };
    });
  }

  /** Without `credentials`, the saved ones stay. */
  save({ userId, authToken }: PlayerSession, credentials?: Credentials) {
    this.preferences.save("user_id", userId);
    this.next(async () => {
      await this.secrets.saveSecret("user_token", authToken);
      if (!credentials) return;
      await this.secrets.saveSecret("username", credentials.username);
      await this.secrets.saveSecret("password", credentials.password);
      await this.secrets.saveSecret("login_type", String(credentials.extras?.loginType ?? ""));
    });
  }

  /** Call it before a change of password. Returns a function that restores the old one. */
  forgetPassword(): () => void {
    const { userId } = this;
    const forgotten = this.next(async () => {
      const password = await this.secrets.readSecret("password");
      await this.secrets.deleteSecret("password");
      return password;
    });
    return () => {
      this.next(async () => {
        const password = await forgotten;
        if (password && userId === this.userId) await this.secrets.saveSecret("password", password);
      });
    };
  }

  forget() {
    // The id goes first: without it nothing is restored, even if the app ends before the secrets are
    // deleted.
    for (const key of ["user_id", "user_token", "PARENT_CURRENCY"]) this.preferences.remove(key);
    for (const key of ["user_token", "username", "password", "login_type"]) {
      this.next(() => this.secrets.deleteSecret(key));
    }
  }

  private async readToken(): Promise<string | null> {
    const token = await this.secrets.readSecret("user_token");
    const oldToken = this.preferences.read("user_token", "");
    if (token || !oldToken) return token;
    // Earlier versions stored the token in the preferences.
    await this.secrets.saveSecret("user_token", oldToken);
    this.preferences.remove("user_token");
    return oldToken;
  }

  private next<Result>(step: () => Promise<Result>): Promise<Result | undefined> {
    const result = this.last.then(step).catch((error) => {
      reportError(error, "saved login");
      return undefined;
    });
    this.last = result;
    return result;
  }
}
