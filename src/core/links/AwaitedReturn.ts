import type { Preferences } from "@/core/platform/Preferences";

/** Whoever takes longer begins anew. */
const longest = 60 * 60 * 1000;

/**
 * A new player has left for a page where they show who they are, and comes back by a link. Anybody can
 * send them such a link, so it counts only while they're expected. It's noted on the phone, which may
 * end the app meanwhile.
 */
export class AwaitedReturn {
  constructor(
    private readonly preferences: Preferences,
    private readonly key: string,
  ) {}

  begin() {
    this.preferences.save(this.key, Date.now());
  }

  /** Whether the player is expected. They come back once. */
  end(): boolean {
    const age = Date.now() - this.preferences.read(this.key, 0);
    this.preferences.remove(this.key);
    return age < longest;
  }
}
