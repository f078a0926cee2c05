import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { Command } from "@/core/backend/protocol";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { atTime } from "@/core/time/atTime";
import { every } from "@/core/time/timers";
import type { UserProfile } from "@/features/auth/UserProfile";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type CasinoSessionPnl, readCasinoSessionPnl } from "./CasinoSessionPnl";

const pnlRequest: Command = {
  command: "get_client_current_session_slot_pl",
  params: {},
  rid: "GET_CLIENT_CURRENT_SESSION_SLOT_PL",
};

const savedKey = "CASINO_TIME";

/** In ms. Phones kill apps without a warning, so the time since the last save is lost. */
const savingPause = 5000;

/**
 * Reminds players of how long they have played, across all casino games. Only their answer resets the
 * time: changing the game or restarting the app doesn't.
 */
export class RealityCheckClock extends ChangeNotifier {
  /** Whether a reminder waits for the player's answer. */
  isDue = false;
  /** Seconds of play until the reminder was due. */
  playedSeconds = 0;
  /**
   * How much the player has won and lost in the casino. The reminder is shown without waiting for it.
   */
  readonly pnl: BackendResource<CasinoSessionPnl | undefined>;

  /** Milliseconds between two reminders; 0: none. */
  private interval = 0;
  /** Id of the main account of the player whose time is counted. */
  private person = "";
  /** Milliseconds played since the player's last answer, up to `startedAt`. */
  private playedBefore = 0;
  /** Since when there's a game open. */
  private startedAt?: number;
  private openGames = 0;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    private readonly preferences: Preferences,
  ) {
    super();
    this.pnl = new BackendResource(backend, pnlRequest, readCasinoSessionPnl, undefined);
    this.include(this.pnl);
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: (profile) => this.onProfile(profile),
        onLogout: () => this.forget(),
      }),
    );
  }

  /**
   * Call it when a game opens. Returns a disposer for when it closes. `interval`: seconds between two
   * reminders; 0: none.
   */
  play(interval: number): Disposer {
    this.count(this.played);
    this.interval = interval * 1000;
    this.openGames += 1;
    if (this.openGames === 1) this.begin();
    this.wait();
    return this.own(() => this.leaveGame());
  }

  /** The player has seen the reminder. */
  restart() {
    this.count(0);
    this.save();
    this.wait();
  }

  /**
   * Milliseconds played since the player's last answer. Without reminders, no time is counted: the first
   * one after they're switched on mustn't include it.
   */
  private get played(): number {
    const { startedAt, interval, playedBefore } = this;
    const isCounted = startedAt !== undefined && interval > 0;
    return playedBefore + (isCounted ? Date.now() - startedAt : 0);
  }

  /** Sets the played time, and counts on from now. */
  private count(playedBefore: number) {
    this.playedBefore = playedBefore;
    if (this.startedAt !== undefined) this.startedAt = Date.now();
  }

  private begin() {
    this.startedAt = Date.now();
    this.own(
      every(savingPause, () => this.save()),
      "saving",
    );
  }

  private wait() {
    const isWanted = this.interval > 0 && this.startedAt !== undefined;
    const due = Date.now() + this.interval - this.played;
    this.own(isWanted ? atTime(due, () => this.remind()) : () => undefined, "reminder");
    this.isDue = false;
    this.notify();
  }

  private remind() {
    this.playedSeconds = Math.round(this.played / 1000);
    this.isDue = true;
    // The last amounts are stale by now.
    this.pnl.clear();
    this.pnl.load();
  }

  /** A reminder that wasn't answered comes again with the next game. */
  private leaveGame() {
    this.openGames -= 1;
    if (this.openGames > 0) {
      // The closed game may have shown the reminder: shows it again in one that is still open.
      if (this.isDue) this.wait();
      return;
    }
    this.playedBefore = this.played;
    this.startedAt = undefined;
    this.disposeOwned("saving");
    this.save();
    this.wait();
  }

  private onProfile({ personal }: UserProfile) {
    const person = String(personal.ownerId ?? personal.id);
    if (person === this.person) return;
    this.person = person;
    this.count(Number(this.preferences.readObject(savedKey)[person]) || 0);
    this.wait();
  }

  private forget() {
    this.pnl.clear();
    // After a switch of accounts, the player's time goes on.
    if (!currentUserId()) {
      this.save();
      this.person = "";
      this.count(0);
    }
    this.wait();
  }

  private save() {
    const { person, played, interval } = this;
    if (!person || interval === 0) return;
    // Stored by player, as several may use this phone.
    this.preferences.saveObject(savedKey, {
      ...this.preferences.readObject(savedKey),
      [person]: played,
    });
  }
}
