/*
 * Reads the pins once when it is created; each toggle then replaces the map, stores all of it and
 * only then tells the listeners.
 */
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const key = "PINNED_MARKETS";

/** Types of markets by sport id. */
type PinnedMarkets = ReadonlyMap<number, readonly string[]>;

/** Markets that the player has pinned to the top of all game pages of a sport. */
export class PinnedMarketsState extends ChangeNotifier {
  pinnedMarkets: PinnedMarkets;

  constructor(private readonly preferences: Preferences) {
    super();
    this.pinnedMarkets = loadPinnedMarkets(preferences);
  }

  toggle(sportId: number, marketType: string) {
    const types = this.pinnedMarkets.get(sportId) ?? [];
    // Taking the type out shows whether it was pinned: the rest is then shorter. Otherwise it goes
    // to the end of the list.
    const rest = types.filter((type) => type !== marketType);
    const isPinned = rest.length < types.length;
    this.pinnedMarkets = new Map(this.pinnedMarkets).set(
      sportId,
      isPinned ? rest : [...types, marketType],
    );
    this.preferences.saveObject(key, Object.fromEntries(this.pinnedMarkets));
    this.notify();
  }
}

/**
 * JSON keys are text, so "1" is turned into the number that toggle looks up. An unusable entry is
 * skipped without losing the others.
 */
const loadPinnedMarkets = (preferences: Preferences): PinnedMarkets =>
  new Map(
    Object.entries(preferences.readObject(key)).flatMap(([sportId, types]) =>
      Number.isInteger(Number(sportId)) && Array.isArray(types)
        ? [[Number(sportId), types.filter((type) => typeof type === "string")] as const]
        : [],
    ),
  );
