import type { Backend } from "@/core/backend/Backend";
import { KeptAnswer } from "@/core/backend/KeptAnswer";
import type { Command } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { atTime } from "@/core/time/atTime";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type CasinoSessionPnl, readCasinoSessionPnl } from "./CasinoSessionPnl";

const pnlRequest: Command = {
  command: "get_client_current_session_slot_pl",
  params: {},
  rid: "GET_CLIENT_CURRENT_SESSION_SLOT_PL",
};

/**
 * Reminds players of how long they have played, in whatever games. Only their answer starts it anew: who
 * goes from game to game is reminded all the same.
 */
export class RealityCheckClock extends ChangeNotifier {
  /** Whether it waits for the player's answer. */
  isDue = false;
  /** Seconds of play until it was due. */
  playedSeconds = 0;
  /** What came of it. The reminder doesn't wait for that. */
  readonly pnl: KeptAnswer<CasinoSessionPnl | undefined>;

  /** Milliseconds between two reminders; 0: none. */
  private interval = 0;
  /** Milliseconds in former games since the last answer. */
  private playedBefore = 0;
  /** Since when the game runs that is open. */
  private startedAt?: number;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.pnl = new KeptAnswer(backend, pnlRequest, readCasinoSessionPnl, undefined);
    this.include(this.pnl);
  }

  start() {
    const forget = () => {
      this.pnl.clear();
      this.startAnew();
    };
    this.own(this.session.follow({ forget }));
  }

  /** A game is open until the returned end. `interval`: seconds between two reminders; 0: none. */
  play(interval: number): End {
    const end = this.own(() => this.leaveGame(), "game");
    this.interval = interval * 1000;
    this.startedAt = Date.now();
    this.wait();
    return end;
  }

  /** The player has seen the reminder. */
  startAnew() {
    this.playedBefore = 0;
    if (this.startedAt !== undefined) this.startedAt = Date.now();
    this.wait();
  }

  private get played(): number {
    return this.playedBefore + (this.startedAt === undefined ? 0 : Date.now() - this.startedAt);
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
    this.playedBefore = this.played;
    this.startedAt = undefined;
    this.wait();
  }
}
