import type { Preferences } from "@/core/platform/Preferences";

/** Whoever takes longer begins anew. */
const longest = 60 * 60 * 1000;

/** Where players go for that. */
const places = ["BANK_REGISTRATION", "EID_REGISTRATION", "EID_LOGIN"] as const;

/**
 * Somebody has left for a page where they show who they are, and comes back by a link. Anybody can
 * send them such a link, so it counts only while they're expected. It's noted on the phone, which may
 * end the app meanwhile.
 */
export class AwaitedReturn {
  constructor(
    private readonly preferences: Preferences,
    private readonly key: (typeof places)[number],
  ) {}

  get isAwaited(): boolean {
    return Date.now() - this.preferences.read(this.key, 0) < longest;
  }

  begin() {
    this.preferences.save(this.key, Date.now());
  }

  /** Whether the player is expected. They come back once. */
  end(): boolean {
    const { isAwaited } = this;
    this.preferences.remove(this.key);
    return isAwaited;
  }
}

/** From wherever somebody may come back. */
export const awaitedReturns = (preferences: Preferences): readonly AwaitedReturn[] =>
  places.map((place) => new AwaitedReturn(preferences, place));
