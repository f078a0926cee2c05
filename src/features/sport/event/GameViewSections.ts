import type { Preferences } from "@/core/platform/Preferences";

/** Parts of the game page that the player can fold away. The names are part of stored keys. */
export type GameViewSection =
  "markets" | "individualMarkets" | "liveScore" | "recommendedDudInsights";

export const gameViewVisibilityKey = (section: GameViewSection) =>
  `game_view_visibility_${section}`;

const marketsKey = gameViewVisibilityKey("individualMarkets");

/** Which parts of the game page are open. The player's choice holds for every game. */
export class GameViewSections {
  constructor(private readonly preferences: Preferences) {}

  isGameViewSectionVisible(section: GameViewSection): boolean {
    return this.preferences.read(gameViewVisibilityKey(section), true);
  }

  /** All markets together win over what was chosen for each. */
  setGameViewSectionVisible(section: GameViewSection, isVisible: boolean) {
    this.preferences.save(gameViewVisibilityKey(section), isVisible);
    if (section === "markets") this.preferences.saveObject(marketsKey, {});
  }

  /** By market id, those for which the player chose. */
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
