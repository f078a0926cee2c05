import type { Preferences } from "@/core/platform/Preferences";

/** Timeout in ms. After that, players have to start again. */
const longest = 60 * 60 * 1000;

/** Storage keys, one for each flow in which players leave the app to identify themselves. */
const places = ["BANK_REGISTRATION", "EID_REGISTRATION", "EID_LOGIN"] as const;

/**
 * Remembers that the player has left the app to identify themselves, for example at their bank. A link
 * brings them back, but anybody can send them such a link: it only counts while the return is awaited.
 * Stored on the phone, which may close the app meanwhile.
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

  /** Call it when the player returns. False if they weren't expected, or have returned already. */
  end(): boolean {
    const { isAwaited } = this;
    this.preferences.remove(this.key);
    return isAwaited;
  }
}

/** All returns that may be awaited. */
export const awaitedReturns = (preferences: Preferences): readonly AwaitedReturn[] =>
  places.map((place) => new AwaitedReturn(preferences, place));
