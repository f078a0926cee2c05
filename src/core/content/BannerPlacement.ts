/*
 * Finds the key under which the content service has the banners of a place in the app. Some keys
 * are fixed, others are read from the site configuration. `BannerPlacement` is derived from the
 * table, so a new entry extends the type, too.
 */
import { siteConfig } from "@/core/config/siteConfig";

const componentKeys = {
  games: "games_banners",
  eSport: "esport_banners",
  casino: "casino_banners",
  liveCasino: "live_casino_banners",
  poker: "poker_banners",
  tvGames: "tv_games_banners",
  // A function, because the configuration is replaced while the app runs: a value read when the
  // module loads would go stale.
  top: () => siteConfig().cms.banners.topBanners,
  registration: "registration_banners",
  exchangeShop: "exchange_shop_banners",
  homepageProduct: "homepage_product_banners",
  signIn: "sign_in_banners",
  backgammon: "backgammon_banners",
  dudSlip: "betslip_banners",
  cashbackOut: "cash_back_out_banners",
  deposit: "deposit_banners",
  depositTicket: "deposit_ticket_banners",
  eSportBetslip: "esport_betslip_banners",
  loyaltyPoints: "loyalty_points_banners",
  sport: "sport_banners",
  todaysBets: "todays_bets_banners",
  virtualSport: "virtual_sport_banners",
  virtualSportBetslip: "virtual_sport_betslip_banners",
  withdraw: "withdraw_banners",
  topPage: () => siteConfig().cms.menuBanners.top,
  leftDrawerPage: () => siteConfig().cms.menuBanners.leftDrawer,
  gamesPage: () => siteConfig().cms.menuBanners.games,
  informationPage: () => siteConfig().cms.menuBanners.information,
  sportPage: () => siteConfig().cms.menuBanners.sport,
  selected_sportsbook: () => siteConfig().cms.banners.selectedSportbook,
} satisfies Record<string, string | (() => string)>;

/** A place in the app where banners may stand. */
export type BannerPlacement = keyof typeof componentKeys;

/** The placement's key in the content service. Empty if the site has none. */
export function bannerComponentKey(placement: BannerPlacement): string {
  const key: string | (() => string) = componentKeys[placement];
  // Configured keys are read at each call, so the same placement can give another key later.
  return typeof key === "string" ? key : key();
}
