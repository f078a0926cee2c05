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

/** Phones end apps without a word, so what was played since the last time is lost. */
const savingPause = 5000;

/**
 * Reminds players of how long they have played, in whatever games. Only their answer starts it anew: who
 * goes from game to game, or starts the app again, is reminded all the same.
 */
export class RealityCheckClock extends ChangeNotifier {
  /** Whether it waits for the player's answer. */
  isDue = false;
  /** Seconds of play until it was due. */
  playedSeconds = 0;
  /** What came of it. The reminder doesn't wait for that. */
  readonly pnl: BackendResource<CasinoSessionPnl | undefined>;

  /** Milliseconds between two reminders; 0: none. */
  private interval = 0;
  /** Whose time it is: the id of their main account. */
  private person = "";
  /** Milliseconds since the last answer, until the games that are open now. */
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

  /** A game is open until the returned end. `interval`: seconds between two reminders; 0: none. */
  play(interval: number): Disposer {
    this.count(this.played);
    this.interval = interval * 1000;
    this.openGames += 1;
    if (this.openGames === 1) this.begin();
    this.wait();
    return this.own(() => this.leaveGame());
  }

  /** The player has seen the reminder. */
  startAnew() {
    this.count(0);
    this.save();
    this.wait();
  }

  /** Whoever chooses a reminder mustn't find in the first one what they have played without. */
  private get played(): number {
    const { startedAt, interval, playedBefore } = this;
    const isCounted = startedAt !== undefined && interval > 0;
    return playedBefore + (isCounted ? Date.now() - startedAt : 0);
  }

  /** From now on, on top of that. */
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
    // What was known is old by now.
    this.pnl.clear();
    this.pnl.load();
  }

  /** A reminder that wasn't answered comes again with the next game. */
  private leaveGame() {
    this.openGames -= 1;
    if (this.openGames > 0) {
      // It may have shown the reminder. Then another one does.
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
    // Who goes on in another account has played all the same.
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
    // Whoever else plays on this phone has their own.
    this.preferences.saveObject(savedKey, {
      ...this.preferences.readObject(savedKey),
      [person]: played,
    });
  }
}
