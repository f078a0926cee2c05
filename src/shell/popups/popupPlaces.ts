import { siteConfig } from "@/core/config/siteConfig";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { RouteParams } from "@/core/navigation/openPage";
import type { MiniGame, PageName } from "@/core/navigation/pages";
import type { CMSPopupLocation } from "@/features/notices/popups/CMSPopupLocation";
import { statisticsPageUrl } from "@/features/sport/event/openGameStatistics";
import { statisticsUrl } from "../drawer/openStatistics";

type Places = readonly CMSPopupLocation[];

const virtualSports: Places = [
  "virtual_sports",
  "virtual_sports_xqz",
  "virtual_sports_lig",
  "virtual_sport_ds",
  "virtual_sports_flg",
];

/** Pages whose current tab is local state aren't listed: they render `PopupTrigger` themselves. */
const placesOfPages: { readonly [Name in PageName]?: Places } = {
  ESportPage: ["e_sports"],
  GamesPage: ["games"],
  HomePage: ["home"],
  JackpotsPage: ["jackpots"],
  LiveCalendarPage: ["live_calendar"],
  LiveCasinoPage: ["live_casino"],
  LivePage: ["live"],
  LoyaltyExchangeShopPage: ["exchange_shop"],
  LoyaltyMarketplacePage: ["exchange_shop"],
  PokerPage: ["poker"],
  PopularBetsPage: ["popular_bets"],
  PrematchPage: ["pre_match"],
  PromotionsPage: ["promotions"],
  RacingLandingPage: ["horse_racing", "horse_racing_xqz"],
  SlotsPage: ["casino"],
  TvGamesPage: ["tv_games", "tv_game_atm"],
  VirtualGamesPage: virtualSports,
  VirtualSportsPage: virtualSports,
};

/** By the index of the page's current tab. */
const placesOfTournaments: readonly Places[] = [
  ["tournaments", "sport_tournaments"],
  ["tournaments", "casino_tournaments"],
];

const nowhere: Places = [];
const statistics: Places = ["statistics"];

/** Whether a web page shows the partner's statistics, of all games or of one. */
const isAboutStatistics = (url: string): boolean =>
  url !== "" && (url === statisticsUrl() || url.replace(/\d+$/, "0") === statisticsPageUrl(0));

const placesOfGames: { readonly [Game in MiniGame]?: Places } = {
  drolun: ["drolun"],
  trebuchet: ["trebuchet"],
  wheel: ["wonder_wheel"],
  wheelCup: ["wonder_wheel_world_cup"],
  wheelKestrom: ["wonder_wheel_kestrom"],
};

/**
 * Returns the popup places that a page stands for: the site's editors assign each popup to such places.
 * Popups for the first place come first.
 */
export function popupPlacesOf({ name, arguments: given }: RouteParams): Places {
  if (name === "TournamentsPage") {
    return (
      placesOfTournaments[navigationValues.read("tournamentsScreenIndex").index ?? 0] ?? nowhere
    );
  }
  if (name === "CasinoPage") {
    const { index } = navigationValues.read("casinoIndex");
    const isLive = index === 1 || !siteConfig().casino.pages.slots;
    return placesOfPages[isLive ? "LiveCasinoPage" : "SlotsPage"] ?? nowhere;
  }
  if (name === "SportPage") {
    const { index } = navigationValues.read("sportIndex");
    return placesOfPages[index === 1 ? "PrematchPage" : "LivePage"] ?? nowhere;
  }
  if (name === "AppWebPage") {
    return isAboutStatistics((given as { readonly url: string }).url) ? statistics : nowhere;
  }
  if (name !== "MiniGamePage") return placesOfPages[name] ?? nowhere;
  return placesOfGames[(given as { readonly game: MiniGame }).game] ?? nowhere;
}
