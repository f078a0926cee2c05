import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/** Reasons why a page can't open yet. */
export type Hurdle =
  | "start" // the main pages aren't mounted yet
  | "login" // a login is in progress, or a stored one is being restored
  | "lock" // the app waits for the passcode, face or fingerprint
  | "identity" // the player has to pass an identity check first
  | "confirmation"; // a page is open on which the player has to confirm who they are

interface Waiting {
  readonly canRun: () => boolean;
  readonly run: () => void;
}

/** Holds back actions that open pages, such as links and push messages, until pages can open. */
export class AppGate extends ChangeNotifier {
  private hurdles = new Set<Hurdle>(["start", "login"]);
  private waiting: readonly Waiting[] = [];

  /** All pages are covered until the player proves who they are. */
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

  /**
   * Runs the callback now, or as soon as `canRun` allows. Those that become free together run in the
   * order of the calls. Returns a disposer that cancels it.
   */
  wait(canRun: () => boolean, run: () => void): Disposer {
    const entry = { canRun, run };
    this.waiting = [...this.waiting, entry];
    this.letThrough();
    return () => this.leave(entry);
  }

  /**
   * Runs the waiting callbacks whose `canRun` is true by now. Changes of a `Hurdle` call it; call it
   * yourself when anything else has changed that a `canRun` reads.
   */
  letThrough() {
    for (const entry of this.waiting) {
      // An earlier callback may have set a hurdle, or cancelled this one.
      if (!entry.canRun() || !this.waiting.includes(entry)) continue;
      this.leave(entry);
      entry.run();
    }
  }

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
