import { analyticsTracker, type Click } from "@/core/analytics/AnalyticsTracker";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { JsonObject } from "@/core/backend/protocol";
import type { CasinoGame } from "@/core/content/CasinoGame";

// Analytics of games that are recommended to players.

const homeScreen = { name: "home_screen" };

/** A tap on a game in a carousel of the casino. */
const trackCarouselGame = ({ id }: CasinoGame, click: Omit<Click, "name" | "type">) =>
  analyticsTracker.trackClick({
    ...click,
    name: "Casino",
    type: "SliderBanner",
    destination: { id: `casino_game_${id}`, name: "casino_game", version: "1.0" },
  });

export const trackLastPlayedGameClick = (game: CasinoGame) =>
  trackCarouselGame(game, {
    id: `last_played_game_${game.name}`,
    group: "last_played_games",
    screen: { ...homeScreen, version: "1.0" },
    container: { id: "last_played_games_carousel", type: "carousel", name: "Last Played Games" },
  });

export const trackAiRecommendedGameClick = (game: CasinoGame) =>
  trackCarouselGame(game, {
    id: `ai_recommended_game_${game.name}`,
    group: "popular_game_section",
    screen: { name: "casino", version: "1.0" },
    container: { id: "ai_recommended_carousel", type: "carousel", name: "AI Recommended Games" },
  });

interface HomeGame {
  readonly game: CasinoGame;
  readonly category: string;
  /** Index in the row. */
  readonly index: number;
}

/** A tap on a game in a row of the home page. */
const trackHomeGame = (id: string, group: string, { game, category, index }: HomeGame) =>
  analyticsTracker.trackClick({
    id: `${id}_${game.name}`,
    name: game.name,
    type: "SliderBanner",
    group,
    screen: homeScreen,
    meta: {
      element_meta: {
        game_name: game.name,
        game_category: category,
        game_provider: game.provider,
        is_recently_played: false,
      },
      element_index: index,
    },
  });

const trackHomeViewAll = (id: string, group: string, element_meta: JsonObject) =>
  analyticsTracker.trackClick({
    id,
    name: "View All",
    type: "Button",
    group,
    screen: homeScreen,
    meta: { element_meta, element_index: 0 },
  });

export const trackHomeSlotsGameClick = (game: CasinoGame, index: number) =>
  trackHomeGame("slot_game", "Slots_Section", { game, category: "slots", index });

/** `shownCount`: the games in the row. */
export const trackHomeSlotsViewAllClick = (shownCount: number) =>
  trackHomeViewAll("slots_view_all", "Slots_Section", {
    section: "slots",
    total_games: shownCount,
  });

export const trackHomeGamesGameClick = (game: CasinoGame, index: number) =>
  trackHomeGame("game", "Game_Section", {
    game,
    category: game.categories[0] ?? "table_games",
    index,
  });

/** `count`: all games of the list, also those that aren't in the row. */
export const trackHomeGamesViewAllClick = (count: number) =>
  trackHomeViewAll("games_view_all", "Game_Section", {
    section: "games",
    categories: ["table_games", "live_casino", "crash_games"],
    total_games: count,
  });

/** Logs that the player sees games suggested by the backend, on the home page or in the casino. */
export const trackRecommenderView = (product: "Top" | "Casino") =>
  logAnalyticsEvent("recommender_view", { rec_status: "Appeared", product });
