import { AnswerStream } from "@/core/backend/AnswerStream";
import type { JsonMap } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { PlayerFollower } from "@/features/auth/PlayerFollower";
import type { PlayerNews } from "@/features/auth/PlayerNews";
import { readUserProfile } from "@/features/auth/UserProfile";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { whatRuns } from "./whatRuns";

type Session = Pick<UserSessionController, "playerId" | "follow" | "profile" | "isProfileLoaded">;

/** The session as controllers see it, without a login: the test says what happens to the player. */
export class FakePlayer extends ChangeNotifier implements Session {
  playerId = "";
  profile = readUserProfile({});
  isProfileLoaded = false;
  isClientRestricted = false;
  /** How often the app has asked for it anew. */
  reloads = 0;
  /** How often the app has asked for another proof of who the player is. */
  proofs = 0;
  private found: JsonMap = {};
  private readonly events = new AnswerStream<(follower: PlayerFollower) => void>();

  constructor() {
    super();
    whatRuns.watch("follower of the player", () => this.events.listenerCount);
  }

  follow(follower: PlayerFollower) {
    if (this.isProfileLoaded) follower.load?.(this.profile);
    return this.events.listen((tell) => tell(follower));
  }

  /** After a login, a switch of accounts or a break. `found` is what the backend tells. */
  load(found: JsonMap = {}) {
    this.found = found;
    this.profile = readUserProfile(found);
    this.isProfileLoaded = true;
    this.events.add((follower) => follower.load?.(this.profile));
    this.notify();
  }

  reloadUserInfo() {
    this.reloads += 1;
  }

  renewJwe() {
    this.proofs += 1;
  }

  /** The backend pushes something new of the profile. */
  change(fields: JsonMap) {
    this.found = { ...this.found, ...fields };
    this.profile = readUserProfile(this.found);
    this.notify();
  }

  forget() {
    this.profile = readUserProfile({});
    this.isProfileLoaded = false;
    this.events.add((follower) => follower.forget?.());
    this.notify();
  }

  hear(news: PlayerNews) {
    this.events.add((follower) => follower.hear?.(news));
  }
}
