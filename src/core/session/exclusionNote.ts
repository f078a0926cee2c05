import type { Preferences } from "@/core/platform/Preferences";

const key = "EXCLUDED_UNTIL";
const askedKey = "EXCLUSION_ASKED_UNTIL";
const openingsKey = "ACCOUNT_OPENINGS";

const day = 24 * 3_600_000;

let preferences: Preferences | undefined;
let end = 0;
let askedEnd = 0;
let openings: readonly string[] = [];

const save = (name: string, time: number) =>
  time > 0 ? preferences?.save(name, time) : preferences?.remove(name);

/** Where nobody has said how long an exclusion lasts, the backend is asked again after a day at most. */
function findUsualEnd(): number {
  const now = Date.now();
  if (askedEnd > now) return askedEnd;
  const waits = openings.map((time) => day - ((now - Date.parse(`1970-01-01T${time}Z`)) % day));
  return now + Math.min(day, ...waits.filter((wait) => wait > 0));
}

/** Whether the last player here has shut themselves out. Till then, nobody invites them to log in. */
export const exclusionNote = {
  /** Without an argument, nothing is known, and nothing is kept for the next start. */
  keepIn(next?: Preferences) {
    preferences = next;
    end = next?.read(key, 0) ?? 0;
    askedEnd = next?.read(askedKey, 0) ?? 0;
    openings = next?.read(openingsKey, []) ?? [];
  },

  get isInForce(): boolean {
    return end > Date.now();
  },

  /**
   * How long it would last, in milliseconds since 1970: the player has asked for it. If the answer gets
   * lost, a refused login tells no more than that it has begun. 0: it won't.
   */
  expect(until: number) {
    askedEnd = until;
    save(askedKey, until);
  },

  /** When the account opens for players who keep certain hours: "18:00:00" in Greenwich. */
  keepOpenings(times: readonly string[]) {
    openings = times;
    preferences?.save(openingsKey, times);
  },

  /** `until` in milliseconds since 1970. */
  set(until = findUsualEnd()) {
    end = until;
    save(key, until);
  },

  /** Somebody is logged in. */
  clear() {
    this.expect(0);
    this.set(0);
  },
};
