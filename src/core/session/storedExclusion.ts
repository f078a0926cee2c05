import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { atTime } from "@/core/time/atTime";

const key = "EXCLUDED_UNTIL";
const askedKey = "EXCLUSION_ASKED_UNTIL";
const openingsKey = "ACCOUNT_OPENINGS";

const day = 24 * 3_600_000;

/** The end of an exclusion for good. */
export const forGood = Number.MAX_SAFE_INTEGER;

/** The end for a closed account. Others may open a new one on this phone, unlike after `forGood`. */
export const closedAccount = forGood - 1;

/** `inDoubt`: the request for an exclusion got no answer, so it may have begun. */
export type ExclusionState = "excluded" | "closed" | "inDoubt";

/**
 * Whether the last player on this phone has excluded themselves. Until that ends, the app doesn't invite
 * them to log in.
 */
class StoredExclusion extends ChangeNotifier {
  /** The player who is logged in has returned from an exclusion. */
  isOver = false;

  private preferences?: Preferences;
  private end = 0;
  private askedEnd = 0;
  private openings: readonly string[] = [];

  /**
   * Loads the exclusion from these preferences and stores changes there. Without an argument: forgets
   * all, and stores nothing.
   */
  keepIn(next?: Preferences) {
    this.preferences = next;
    this.end = next?.read(key, 0) ?? 0;
    this.askedEnd = next?.read(askedKey, 0) ?? 0;
    this.openings = next?.read(openingsKey, []) ?? [];
    this.notify();
  }

  /** `undefined` if the player may log in. */
  get state(): ExclusionState | undefined {
    const now = Date.now();
    if (this.end > now) return this.end >= closedAccount ? "closed" : "excluded";
    return this.askedEnd > now ? "inDoubt" : undefined;
  }

  /** Also true in the state "inDoubt". */
  get isInForce(): boolean {
    return this.state !== undefined;
  }

  /** False while an exclusion lasts, except for a closed account: others may use this phone. */
  get allowsNewAccount(): boolean {
    return ![this.end, this.askedEnd].some((end) => end > Date.now() && end !== closedAccount);
  }

  /** Starts a timer that notifies the listeners when the exclusion ends. Returns a disposer. */
  readonly watch = (): Disposer => atTime(Math.max(this.end, this.askedEnd), () => this.notify());

  /**
   * Call it when the player asks for an exclusion, with its end in milliseconds since 1970, and with 0
   * if the exclusion is refused. Needed if the backend's answer gets lost: a refused login only shows
   * that the exclusion has begun, not how long it lasts.
   */
  expect(until = this.findUsualEnd()) {
    this.askedEnd = until;
    this.save(askedKey, until);
  }

  /**
   * Stores when the account opens each day, for players who have limited their hours: "18:00:00", in
   * UTC.
   */
  keepOpenings(times: readonly string[]) {
    this.openings = times;
    this.preferences?.save(openingsKey, times);
  }

  /** `until` in milliseconds since 1970. */
  set(until = this.findUsualEnd()) {
    this.end = until;
    this.save(key, until);
  }

  /** Call it when a player has logged in. */
  clear() {
    this.isOver = this.end > 0;
    this.expect(0);
    this.set(0);
  }

  private save(name: string, time: number) {
    if (time > 0) this.preferences?.save(name, time);
    else this.preferences?.remove(name);
    this.notify();
  }

  /**
   * The assumed end of an exclusion if the backend hasn't sent one: the end that the player asked for.
   * If that's unknown, a day from now, or the time when the account opens, if that's earlier. The next
   * login then shows whether the exclusion has ended.
   */
  private findUsualEnd(): number {
    const now = Date.now();
    if (this.askedEnd > now) return this.askedEnd;
    const waits = this.openings.map(
      (time) => day - ((now - Date.parse(`1970-01-01T${time}Z`)) % day),
    );
    return now + Math.min(day, ...waits.filter((wait) => wait > 0));
  }
}

export const storedExclusion = new StoredExclusion();
