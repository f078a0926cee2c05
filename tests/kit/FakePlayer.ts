import { AnswerStream } from "@/core/backend/AnswerStream";
import type { JsonObject } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { PlayerListener } from "@/features/auth/PlayerListener";
import type { PlayerUpdate } from "@/features/auth/PlayerUpdate";
import { readUserProfile } from "@/features/auth/UserProfile";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { openHandles } from "./openHandles";

type Session = Pick<UserSessionController, "playerId" | "follow" | "profile" | "isProfileLoaded">;

/**
 * A mock of the session, without a login: tests call its methods to simulate logins, logouts and changes
 * to the profile.
 */
export class FakePlayer extends ChangeNotifier implements Session {
  playerId = "";
  profile = readUserProfile({});
  isProfileLoaded = false;
  isClientRestricted = false;
  /** How often the app has reloaded the profile. */
  reloads = 0;
  /** How often the app has asked whether the login is still valid. */
  loginChecks = 0;
  /** How often the app has asked for a new JWE, which proves the player's identity. */
  jweRenewals = 0;
  private raw: JsonObject = {};
  private readonly events = new AnswerStream<(listener: PlayerListener) => void>();

  constructor() {
    super();
    openHandles.watch("follower of the player", () => this.events.listenerCount);
  }

  follow(listener: PlayerListener) {
    if (this.isProfileLoaded) listener.onProfile?.(this.profile);
    return this.events.addListener((tell) => tell(listener));
  }

  /** Simulates a login, an account switch or a reconnect. `raw` is the profile from the backend. */
  load(raw: JsonObject = {}) {
    this.raw = raw;
    this.profile = readUserProfile(raw);
    this.isProfileLoaded = true;
    this.events.emit((listener) => listener.onProfile?.(this.profile));
    this.notify();
  }

  reloadPersonalData() {}

  reloadUserInfo() {
    this.reloads += 1;
  }

  checkLogin() {
    this.loginChecks += 1;
  }

  renewJwe() {
    this.jweRenewals += 1;
  }

  /** Simulates a push with changes to the profile. */
  change(fields: JsonObject) {
    this.raw = { ...this.raw, ...fields };
    this.profile = readUserProfile(this.raw);
    this.notify();
  }

  forget() {
    this.profile = readUserProfile({});
    this.isProfileLoaded = false;
    this.events.emit((listener) => listener.onLogout?.());
    this.notify();
  }

  update(update: PlayerUpdate) {
    this.events.emit((listener) => listener.onUpdate?.(update));
  }
}
