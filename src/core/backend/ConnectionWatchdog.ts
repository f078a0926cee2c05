import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { downloadTime, uploadTime } from "./uploadTime";

/** In ms. If no message arrives for this long after a command, the connection counts as dead. */
const longestSilence = 30_000;

/**
 * Like `longestSilence`, while a ping is unanswered. If it were shorter, a slow connection would be cut
 * before the answer to a bet arrives.
 */
const longestSilenceInDoubt = 10_000;

/** Like `longestSilenceInDoubt`, while `yieldsToOrders`. */
const shortestSilenceInDoubt = 6000;

/** Detects connections that have died without closing: no message follows a command. */
export class ConnectionWatchdog {
  private stopWaiting?: Disposer;
  /** When all commands sent so far should be uploaded, in `performance.now()` time. */
  private uploadEnd = 0;
  /** When the download of photos may end, by the `rid` of their request. */
  private readonly photoEnds = new Map<string, number>();
  /**
   * True while the app is in the background: the phone can suspend it there at any moment, so a silent
   * connection proves nothing.
   */
  isPaused = false;
  /**
   * True until a ping is answered. Other messages prove nothing: they may have arrived before the
   * connection died.
   */
  isChecking = false;
  /** Set after sending a ping: the next command may be an order, and then gets the usual time. */
  yieldsToOrders = false;

  constructor(private readonly onDead: () => void) {}

  /** Whether a message has to arrive soon, or the connection counts as dead. */
  get isWaiting() {
    return this.stopWaiting !== undefined;
  }

  noteSent({ length }: string, isAnswered: boolean) {
    const upload = uploadTime(length);
    this.uploadEnd = Math.max(performance.now(), this.uploadEnd) + upload;
    // Restart the timeout for a long upload: it also delays the answers to earlier commands.
    const isLong = upload > longestSilence / 10;
    const isFirst = !this.stopWaiting || (this.yieldsToOrders && !this.isChecking);
    this.yieldsToOrders = false;
    if (isAnswered && (isLong || isFirst)) this.wait(longestSilence);
  }

  /** Photos download one after the other, so these begin when the earlier ones have ended. */
  expectPhotos(rid: string) {
    const begin = Math.max(performance.now(), ...this.photoEnds.values());
    this.photoEnds.set(rid, begin + downloadTime("photos"));
  }

  noteAnswer(rid: string) {
    this.photoEnds.delete(rid);
  }

  noteMessage() {
    if (this.isChecking) this.waitInDoubt();
    else this.cancelTimer();
  }

  pause() {
    this.endCheck();
    this.isPaused = true;
  }

  /** Call it when sending a ping, and `endCheck` when its answer arrives. */
  beginCheck() {
    this.isChecking = true;
    this.waitInDoubt();
  }

  endCheck() {
    this.isChecking = false;
    this.cancelTimer();
  }

  /** The connection is closed: nothing is in flight any more. */
  end() {
    this.endCheck();
    this.uploadEnd = 0;
    this.photoEnds.clear();
  }

  private cancelTimer() {
    this.stopWaiting?.();
    this.stopWaiting = undefined;
  }

  private waitInDoubt() {
    this.wait(shortestSilenceInDoubt, () => {
      if (this.yieldsToOrders) this.onDead();
      else this.wait(longestSilenceInDoubt - shortestSilenceInDoubt);
    });
  }

  private wait(silence: number, onEnd = this.onDead) {
    if (this.isPaused) return;
    this.stopWaiting?.();
    const busyEnd = Math.max(this.uploadEnd, ...this.photoEnds.values());
    const busy = Math.max(0, busyEnd - performance.now());
    this.stopWaiting = after(silence + busy, onEnd);
  }
}
