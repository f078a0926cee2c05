import type { Preferences } from "@/core/platform/Preferences";

/** The collapsible sections of the game page. The names are part of stored keys. */
export type GameViewSection =
  "markets" | "individualMarkets" | "liveScore" | "recommendedDudInsights";

export const gameViewVisibilityKey = (section: GameViewSection) =>
  `game_view_visibility_${section}`;

const marketsKey = gameViewVisibilityKey("individualMarkets");

/** Which sections of the game page are expanded. The player's choice applies to all games. */
export class GameViewSections {
  constructor(private readonly preferences: Preferences) {}

  isGameViewSectionVisible(section: GameViewSection): boolean {
    return this.preferences.read(gameViewVisibilityKey(section), true);
  }

  /** Expanding or collapsing all markets resets the choice for single ones. */
  setGameViewSectionVisible(section: GameViewSection, isVisible: boolean) {
    this.preferences.save(gameViewVisibilityKey(section), isVisible);
    if (section === "markets") this.preferences.saveObject(marketsKey, {});
  }

  /** The markets that the player has expanded or collapsed, by id. */
  readExpandedMarkets(): ReadonlyMap<string, boolean> {
    const markets = Object.entries(this.preferences.readObject(marketsKey));
    return new Map(
      markets.flatMap(([id, value]) => (typeof value === "boolean" ? [[id, value]] : [])),
    );
  }

  writeMarketExpanded(marketId: number, isExpanded: boolean) {
    const markets = new Map(this.readExpandedMarkets()).set(`${marketId}`, isExpanded);
    this.preferences.saveObject(marketsKey, Object.fromEntries(markets));
  }
}
