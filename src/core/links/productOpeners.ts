import {
  openCasinoSlotsTab,
  openSportLiveTab,
  openSportPrematchTab,
} from "@/core/navigation/mainTabOpeners";
import { openPage } from "@/core/navigation/openPage";
import {
  openCasinoTournamentsPage,
  openEsportLivePage,
  openHorseRacingPage,
  openLoyaltyShopPage,
  openSportTournamentsPage,
} from "@/core/navigation/pageOpeners";
import type { MiniGame } from "@/core/navigation/pages";
import { openMiniGame } from "./openMiniGame";

/**
 * Opens a product of the site. `place` is where the player comes from, for analytics; `title` replaces
 * the page's usual title.
 */
export type OpenProduct = (place: string, title?: string) => void;

const miniGame =
  (game: MiniGame): OpenProduct =>
  (_place, title) =>
    openMiniGame(game, title);

const titled =
  (
    page: "GamesChapterPage" | "LiveCalendarPage" | "PinnaclePage" | "PokerPage" | "TvGamesPage",
  ): OpenProduct =>
  (_place, title) =>
    openPage(page, { title });

/**
 * Functions that open the products to which the site's editors link, by the product's key in the content
 * service.
 */
export const productOpeners = {
  live: openSportLiveTab,
  pre_match: openSportPrematchTab,
  exchange_shop: openLoyaltyShopPage,
  popular_bets: (place) => openPage("PopularBetsPage", { place }),
  casino: openCasinoSlotsTab,
  e_sports: openEsportLivePage,
  pinnacle: titled("PinnaclePage"),
  drolun: miniGame("drolun"),
  wonder_wheel: miniGame("wheel"),
  wonder_wheel_world_cup: miniGame("wheelCup"),
  wonder_wheel_kestrom: miniGame("wheelKestrom"),
  win_wheel: miniGame("zumbro"),
  promotions: (place, title) => openPage("PromotionsPage", { place, title }),
  tournaments: openSportTournamentsPage,
  sport_tournaments: openSportTournamentsPage,
  casino_tournaments: openCasinoTournamentsPage,
  poker: titled("PokerPage"),
  games: titled("GamesChapterPage"),
  tv_games: titled("TvGamesPage"),
  horse_racing_xqz: (_place, title) => openHorseRacingPage(title),
  live_calendar: titled("LiveCalendarPage"),
  virtual_sports: (_place, title) => openPage("VirtualSportsPage", { title }),
} satisfies Readonly<Record<string, OpenProduct>>;

export type ProductKey = keyof typeof productOpeners;
