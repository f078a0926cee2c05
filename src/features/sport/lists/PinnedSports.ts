import type { Preferences } from "@/core/platform/Preferences";

/** The sports that the player has pinned, in the order of pinning. Stored as one preference. */
export class PinnedSports {
  ids: readonly number[];

  constructor(
    private readonly preferences: Preferences,
    private readonly key: "PINNED_LIVE_SPORTS" | "PINNED_PREMATCH_SPORTS",
  ) {
    this.ids = this.read();
  }

  toggle(sportId: number) {
    // Reads the stored ids again, since another list with the same key may have changed them.
    const known = this.read();
    const rest = known.filter((id) => id !== sportId);
    this.ids = rest.length < known.length ? rest : [...known, sportId];
    this.preferences.save(this.key, this.ids.map(String));
  }

  /** Sorts pinned sports before the others, which keep their order. */
  readonly compare = (a: { readonly id: number }, b: { readonly id: number }): number =>
    this.rank(a.id) - this.rank(b.id);

  private read(): readonly number[] {
    return this.preferences.read(this.key, []).map(Number).filter(Number.isInteger);
  }

  private rank(sportId: number) {
    const position = this.ids.indexOf(sportId);
    return position < 0 ? this.ids.length : position;
  }
}
