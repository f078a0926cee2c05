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

  constructor(private readonly onDead: () => void) {}

  noteSent({ length }: string, isAnswered: boolean) {
    const upload = uploadTime(length);
    this.uploadEnd = Math.max(performance.now(), this.uploadEnd) + upload;
    // Restart the timeout for a long upload: it also delays the answers to earlier commands.
    const isLong = upload > longestSilence / 10;
    if (isAnswered && (isLong || !this.stopWaiting)) this.wait(longestSilence);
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
    if (this.isChecking) this.wait(longestSilenceInDoubt);
    else this.cancelTimer();
  }

  pause() {
    this.endCheck();
    this.isPaused = true;
  }

  /** Call it when sending a ping, and `endCheck` when its answer arrives. */
  beginCheck() {
    this.isChecking = true;
    this.wait(longestSilenceInDoubt);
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

  private wait(silence: number) {
    if (this.isPaused) return;
    this.stopWaiting?.();
    const busyEnd = Math.max(this.uploadEnd, ...this.photoEnds.values());
    const busy = Math.max(0, busyEnd - performance.now());
    this.stopWaiting = after(silence + busy, this.onDead);
  }
}
