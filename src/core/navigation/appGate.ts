import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/** What may lie between a player and the pages to which something wants to lead them. */
export type Hurdle =
  | "start" // the main pages don't stand yet
  | "login" // a login is being restored, or made
  | "lock" // nobody has shown yet that they are the player
  | "identity" // the operator has to know first who the player is
  | "confirmation"; // the player has a page before them on which they have to say it

interface Waiting {
  readonly canRun: () => boolean;
  readonly run: () => void;
}

/** Holds back what would lead the player somewhere until they can go there. */
export class AppGate extends ChangeNotifier {
  private hurdles = new Set<Hurdle>(["start", "login"]);
  private waiting: readonly Waiting[] = [];

  /** Something lies over all pages that only the player can take away. */
  get isLocked(): boolean {
    return this.has("lock") || this.has("identity");
  }

  get isOpen(): boolean {
    return this.hurdles.size === 0;
  }

  has(hurdle: Hurdle): boolean {
    return this.hurdles.has(hurdle);
  }

  set(hurdle: Hurdle, isThere: boolean) {
    if (isThere) this.hurdles.add(hurdle);
    else this.hurdles.delete(hurdle);
    this.notify();
    this.letThrough();
  }

  /** Runs it now, or as soon as it can. What waits for the same runs in the order of the calls. */
  wait(canRun: () => boolean, run: () => void): Disposer {
    const entry = { canRun, run };
    this.waiting = [...this.waiting, entry];
    this.letThrough();
    return () => this.leave(entry);
  }

  /** For conditions that know more than the hurdles. */
  letThrough() {
    for (const entry of this.waiting) {
      // What ran before may have led to a hurdle, or have ended the wait.
      if (!entry.canRun() || !this.waiting.includes(entry)) continue;
      this.leave(entry);
      entry.run();
    }
  }

  /** As it was at the start. */
  reset() {
    this.hurdles = new Set(["start", "login"]);
    this.waiting = [];
    this.notify();
  }

  private leave(entry: Waiting) {
    this.waiting = this.waiting.filter((one) => one !== entry);
  }
}

export const appGate = new AppGate();
