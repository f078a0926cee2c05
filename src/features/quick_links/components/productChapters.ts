/*
 * Lists the buttons that lead to parts of the app, by product key. Most come from `product`, which
 * ties a title and an icon to the opener of the same key; virtual sports and casino tournaments
 * bring their own `open`. Kinds without `isShown` appear only in builds with real money, so those
 * for other builds have to say so. None has a `type`, so a click is reported by the item's value.
 */
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { type ProductKey, productOpeners } from "@/core/links/productOpeners";
import { openPage } from "@/core/navigation/openPage";
import { openCasinoTournamentsPage } from "@/core/navigation/pageOpeners";
import type { IconName } from "@/ui_kit/pictures/AppIcon";
import { always, type ChapterKind, type ChapterTap } from "./ChapterKind";

type Rest = Pick<ChapterKind, "isShown" | "isForPlayers">;

const product = (key: ProductKey, icon: IconName, title: string, rest?: Rest): ChapterKind => ({
  title,
  icon,
  ...rest,
  // The opener is looked up at the tap. The title is the menu's own, or undefined, and never the
  // translated one of the button.
  open: ({ place, title }) => productOpeners[key](place, title),
});

/**
 * With real money, tournaments are shown whatever the site says; without it, the site's feature
 * decides.
 */
const hasTournaments = () =>
  buildSettings.realMoneyGamingEnabled || siteConfig().features.tournaments;

/** Opens the providers that the editors have chosen, or else all. */
function openVirtualSports({ place, title, children = [] }: ChapterTap) {
  if (children.length === 0) return productOpeners.virtual_sports(place, title);
  // A child without a type counts as a product, and every type but "product" as a game. So `{
  // value: "a" }` becomes a product with the key "a", and `{ type: "game", value: "5" }` a game
  // with the key "5".
  const providers = children.map(({ type, title, value }) => ({
    title,
    kind: type === undefined || type === "product" ? ("product" as const) : ("game" as const),
    key: value,
  }));
  openPage("VirtualGamesPage", { title, providers });
}

const forPlayers = { isForPlayers: true };
/**
 * Needed to override the default, which hides a button in builds without real money.
 */
const forAllBuilds = { isShown: always };

/**
 * One kind under two keys, "tournaments" and "casino_tournaments", so both open the same page.
 */
const casinoTournaments: ChapterKind = {
  title: "TOP.CASINO_TOURNAMENTS_BUTTON",
  icon: "trophy",
  isShown: hasTournaments,
  open: ({ place, title }) => openCasinoTournamentsPage(place, title),
};

/**
 * Has a name of its own because `linkChapters` uses it for links to "/promotions" too.
 */
export const promotionsChapter = product("promotions", "promotions", "TOP.ALL_PROMOTIONS_BUTTON");

/** The buttons for parts of the app, by the keys of their products. */
export const productChapters: Readonly<Record<string, ChapterKind>> = {
  e_sports: product("e_sports", "esports", "TOP.ESPORT_BUTTON", forAllBuilds),
  pinnacle: product("pinnacle", "target", "PINNACLE.TITLE_BUTTON", forPlayers),
  drolun: product("drolun", "fish", "DROLUN.TITLE_BUTTON", { ...forPlayers, ...forAllBuilds }),
  wonder_wheel: product("wonder_wheel", "wheel", "WONDER_WHEEL.TITLE_BUTTON", forPlayers),
  wonder_wheel_world_cup: product(
    "wonder_wheel_world_cup",
    "scratchCard",
    "TOP.SCRATCH_AND_WIN_BUTTON",
    forPlayers,
  ),
  wonder_wheel_kestrom: product("wonder_wheel_kestrom", "gift", "LUCKY_BOX.TITLE", forPlayers),
  win_wheel: product("win_wheel", "wheel", "ZUMBRO.TITLE_BUTTON", {
    ...forPlayers,
    ...forAllBuilds,
  }),
  promotions: promotionsChapter,
  tournaments: casinoTournaments,
  casino_tournaments: casinoTournaments,
  sport_tournaments: product("sport_tournaments", "medal", "TOP.SPORT_TOURNAMENTS_BUTTON", {
    isShown: hasTournaments,
  }),
  poker: product("poker", "spade", "GAMES.GAMES_CHAPTERS.POKER", forPlayers),
  virtual_sports: {
    ...product("virtual_sports", "monitor", "GAMES.GAMES_CHAPTERS.VIRTUALS", {
      ...forPlayers,
      ...forAllBuilds,
    }),
    open: openVirtualSports,
  },
  games: product("games", "dice", "TOP.GAMES_TITLE", {
    // Hidden on the games page, which it would open.
    isShown: (place) => place !== "games",
  }),
  tv_games: product("tv_games", "video", "GAMES.GAMES_CHAPTERS.TVGAMES"),
  horse_racing_xqz: product("horse_racing_xqz", "horseRacing", "RACING.TITLE", {
    ...forPlayers,
    ...forAllBuilds,
  }),
  live_calendar: product("live_calendar", "calendar", "LIVE_CALENDAR.LIVE_CALENDAR", forAllBuilds),
};
