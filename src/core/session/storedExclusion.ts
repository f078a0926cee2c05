import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { atTime } from "@/core/time/atTime";

const key = "EXCLUDED_UNTIL";
const askedKey = "EXCLUSION_ASKED_UNTIL";
const openingsKey = "ACCOUNT_OPENINGS";

const day = 24 * 3_600_000;

/** An account that was closed doesn't open by itself. */
export const forGood = Number.MAX_SAFE_INTEGER;

/** `inDoubt`: they have asked for it, and nobody knows yet whether it has begun. */
export type ExclusionState = "excluded" | "closed" | "inDoubt";

/** Whether the last player here has shut themselves out. Till then, nobody invites them to log in. */
class StoredExclusion extends ChangeNotifier {
  /** Whoever is logged in has come back from it. */
  isOver = false;

  private preferences?: Preferences;
  private end = 0;
  private askedEnd = 0;
  private openings: readonly string[] = [];

  /** Without an argument, nothing is known, and nothing is kept for the next start. */
  keepIn(next?: Preferences) {
    this.preferences = next;
    this.end = next?.read(key, 0) ?? 0;
    this.askedEnd = next?.read(askedKey, 0) ?? 0;
    this.openings = next?.read(openingsKey, []) ?? [];
    this.notify();
  }

  /** Of players who have left. Nothing where they may come back. */
  get state(): ExclusionState | undefined {
    const now = Date.now();
    if (this.end > now) return this.end === forGood ? "closed" : "excluded";
    return this.askedEnd > now ? "inDoubt" : undefined;
  }

  /** It may be, at least. */
  get isInForce(): boolean {
    return this.state !== undefined;
  }

  /** Whoever listens hears of its end, too, until the returned end. */
  readonly watch = (): Disposer => atTime(Math.max(this.end, this.askedEnd), () => this.notify());

  /**
   * How long it would last, in milliseconds since 1970: the player has asked for it. If the answer gets
   * lost, a refused login tells no more than that it has begun. 0: it won't.
   */
  expect(until = this.findUsualEnd()) {
    this.askedEnd = until;
    this.save(askedKey, until);
  }

  /** When the account opens for players who keep certain hours: "18:00:00" in Greenwich. */
  keepOpenings(times: readonly string[]) {
    this.openings = times;
    this.preferences?.save(openingsKey, times);
  }

  /** `until` in milliseconds since 1970. */
  set(until = this.findUsualEnd()) {
    this.end = until;
    this.save(key, until);
  }

  /** Somebody is logged in. */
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

  /** Where nobody has said how long an exclusion lasts, the backend is asked again after a day at most. */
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
