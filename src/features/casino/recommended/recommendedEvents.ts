import { analyticsTracker, type Click } from "@/core/analytics/AnalyticsTracker";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { CasinoGame } from "@/core/content/CasinoGame";

// What players do with the casino games that others have chosen for them.

const homeScreen = { name: "home_screen" };

/** A game of a carousel of the casino. */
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

/** A game of a row of the home page. */
const trackHomeGame = (id: string, group: string, { name }: CasinoGame) =>
  analyticsTracker.trackClick({
    id: `${id}_${name}`,
    name,
    type: "SliderBanner",
    group,
    screen: homeScreen,
  });

const trackHomeViewAll = (id: string, group: string) =>
  analyticsTracker.trackClick({ id, name: "View All", type: "Button", group, screen: homeScreen });

export const trackHomeSlotsGameClick = (game: CasinoGame) =>
  trackHomeGame("slot_game", "Slots_Section", game);

export const trackHomeSlotsViewAllClick = () => trackHomeViewAll("slots_view_all", "Slots_Section");

export const trackHomeGamesGameClick = (game: CasinoGame) =>
  trackHomeGame("game", "Game_Section", game);

export const trackHomeGamesViewAllClick = () => trackHomeViewAll("games_view_all", "Game_Section");

/** The player sees what the backend suggests, on the home page or in the casino. */
export const trackRecommenderView = (product: "Top" | "Casino") =>
  logAnalyticsEvent("recommender_view", { rec_status: "Appeared", product });
