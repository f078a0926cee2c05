import type { Json } from "@/core/backend/protocol";

/** The places for which the site's editors can write popups. */
const locations = [
  "home",
  "live",
  "pre_match",
  "live_calendar",
  "statistics",
  "casino",
  "live_casino",
  "tournaments",
  "jackpots",
  "games",
  "e_sports",
  "virtual_sports",
  "virtual_sports_xqz",
  "virtual_sports_lig",
  "virtual_sport_ds",
  "tv_games",
  "horse_racing",
  "wonder_wheel",
  "promotions",
  "results",
  "pinnacle",
  "sport_tournaments",
  "tv_game_atm",
  "exchange_shop",
  "wonder_wheel_kestrom",
  "virtual_sports_flg",
  "horse_racing_xqz",
  "pinnacle_esports",
  "asian_view",
  "wonder_wheel_world_cup",
  "popular_bets",
  "crypto_exchange",
  "poker",
  "casino_tournaments",
  "drolun",
  "trebuchet",
  "pool-masters",
] as const;

export type CMSPopupLocation = (typeof locations)[number];

/** Editors write the codes in any letter case, and some that the app doesn't know. */
export const findPopupLocation = (code: Json): CMSPopupLocation | undefined =>
  locations.find((location) => location === String(code).toLowerCase());
