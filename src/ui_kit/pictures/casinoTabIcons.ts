/*
 * Lists casino categories with their ids and icons, in one table for the live casino and one for
 * slots, and finds the icon for an id. The keys merely name the entries, as the lookup compares
 * the id inside them. The same key can have different ids, such as "2" and "89" for roulette, so
 * callers must pass the table that the id comes from.
 */
import type { IconName } from "./AppIcon";

/**
 * Ids are strings even if they look like numbers: the lookup uses `===`, so a number would never
 * match.
 */
type Entry = readonly [categoryId: string, icon?: IconName];

/** Ids and icons of the live casino's categories. */
export const LiveCasinoTabIcon: Readonly<Record<string, Entry>> = {
  all: ["casinoLiveAllTabId", "grid"],
  lobby: ["casinoLiveLobbyTabId"],
  blackjack: ["1", "cards"],
  gameShows: ["6", "wheel"],
  roulette: ["2", "roulette"],
  baccarat: ["4", "club"],
  poker: ["3", "spade"],
  asianGames: ["5", "lantern"],
  indianTables: ["9", "table"],
};

/** Ids and icons of the slots' categories. */
export const SlotsTabIcon: Readonly<Record<string, Entry>> = {
  all: ["casinoSlotsAllTabId", "grid"],
  lobby: ["casinoSlotsLobbyTabId"],
  new65: ["65", "flash"],
  popularGames: ["95", "flame"],
  tableGames: ["94", "table"],
  megaways: ["246", "boost"],
  horseRacing: ["875", "horseRacing"],
  slingo: ["413", "flame"],
  dropsWinsSlots: ["239", "trophy"],
  lotteryGames: ["63", "lottery"],
  jackpots: ["59", "jackpot"],
  dudOnGames: ["790", "receipt"],
  videoSlots: ["51", "slots"],
  virtualBetting: ["35", "monitor"],
  playtech: ["587", "play"],
  instantGame: ["238", "stopwatch"],
  liveDealer: ["28", "dealer"],
  gameShows: ["288", "wheel"],
  roulette: ["89", "roulette"],
  poker: ["289", "spade"],
  baccarat: ["322", "club"],
  dropsWinsLiveCasino: ["366", "trophy"],
  blackjack: ["84", "cards"],
  chineseNewYear: ["624"],
  buyBonus: ["247", "gift"],
  bellLinkJackpot: ["871", "bell"],
  crownSlots: ["939", "crown"],
  newYear: ["619"],
  goldenCoinsLinkJackpot: ["1198", "coins"],
  exclusive: ["218", "star"],
  bettingGames: ["240", "ticket"],
  fishingHunting: ["233", "target"],
  scratchGames: ["60", "scratchCard"],
  jackpotRain: ["1037", "jackpot"],
  bigBassGames: ["1000", "fish"],
  videoPoker: ["40", "monitor"],
  specialSlots: ["885", "tag"],
  rivoloOriginals: ["1107", "heart"],
  achievementsSlots: ["262", "medal"],
};

/**
 * Undefined both for an unknown id and for an entry without an icon. In the slots' table, "65"
 * gives "flash", while "624" and "1" give undefined.
 */
export const iconOfCategory = (catalogue: typeof SlotsTabIcon, categoryId: string) =>
  Object.values(catalogue).find(([id]) => id === categoryId)?.[1];
