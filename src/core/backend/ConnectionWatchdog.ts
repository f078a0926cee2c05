import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { downloadTime, uploadTime } from "./uploadTime";

/** How long a line may be silent after a command, in milliseconds. */
const longestSilence = 30_000;

/** The same when there's reason to doubt it. Any less, and a slow line would lose the answer to a bet. */
const longestSilenceInDoubt = 10_000;

/** A line may go dead without a word: then nothing at all follows on a command. */
export class ConnectionWatchdog {
  private stopWaiting?: Disposer;
  /** Until then, what has left may still be on its way. */
  private uploadEnd = 0;
  /** Until when photos may be on their way, by the name of their question. */
  private readonly photoEnds = new Map<string, number>();
  /** Out of sight, a phone may stop the app at any moment: time that passes tells nothing. */
  isPaused = false;
  /** Until the answer to what was asked in doubt: other news may have come before it died. */
  isChecking = false;

  constructor(private readonly onDead: () => void) {}

  noteSent({ length }: string, isAnswered: boolean) {
    const upload = uploadTime(length);
    this.uploadEnd = Math.max(performance.now(), this.uploadEnd) + upload;
    // Whatever was asked before waits behind a long one.
    const isLong = upload > longestSilence / 10;
    if (isAnswered && (isLong || !this.stopWaiting)) this.wait(longestSilence);
  }

  /** What is waited for already was asked before them, and comes before them. */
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

  /** Something that is answered goes out now. `endCheck` tells of the answer. */
  beginCheck() {
    this.isChecking = true;
    this.wait(longestSilenceInDoubt);
  }

  endCheck() {
    this.isChecking = false;
    this.cancelTimer();
  }

  /** The line is gone, with all that was on its way. */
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
