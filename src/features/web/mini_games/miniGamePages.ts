import { webValues } from "@/core/brand/webValues";
import type { BalanceKind, MiniGame } from "@/core/navigation/pages";
import {
  appRule,
  casinoGameRule,
  deadLinkRule,
  depositRule,
  homeRule,
} from "../frame_links/frameLinkRules";
import type { UrlInterceptRule } from "../frame_links/UrlInterceptRule";

/** One of the partner's mini games. */
export interface MiniGamePage {
  /** The text key of the game's default title. */
  readonly titleKey?: string;
  /** The subdomain of the partner's site on which the game runs. */
  readonly subdomain: string;
  /** This app's platform id in the game. Without it, the game gets no data about the player. */
  readonly source?: number;
  /** Further parameters of its address. */
  readonly extra?: Readonly<Record<string, string>>;
  /** Sent in place of the auth token while nobody is logged in. Default: empty. */
  readonly guestToken?: string;
  readonly rules: () => readonly UrlInterceptRule[];
}

const casinoRules = () => [
  depositRule("casino"),
  appRule("openGames="),
  appRule("casino/tournaments"),
  appRule("casino/slots"),
  deadLinkRule,
  homeRule(),
];

const sportRules = (balance: BalanceKind = "casino") => [
  depositRule(balance),
  appRule("/sport"),
  casinoGameRule(),
  deadLinkRule,
  appRule("/promotions/"),
  homeRule(),
];

export const miniGamePages: Readonly<Record<MiniGame, MiniGamePage>> = {
  cryptoKestrom: {
    titleKey: "GAMES.GAMES_CHAPTERS.CRYPTO_KESTROM",
    subdomain: "kestrom",
    rules: casinoRules,
  },
  drolun: {
    titleKey: "DROLUN.TITLE_BUTTON",
    subdomain: "drolun",
    source: webValues.drolunSource,
    extra: { gameId: "420030318" },
    rules: sportRules,
  },
  fendaris: {
    titleKey: "FENDARIS.TITLE_BUTTON",
    subdomain: "fendaris",
    source: 5,
    extra: { gameId: "420030643", theme: "kestrom" },
    guestToken: "undefined",
    rules: casinoRules,
  },
  pavlet: {
    titleKey: "PAVLET.TITLE",
    subdomain: "pavlet",
    source: 5,
    extra: { pageId: "6554a9dd9eb29c24d91611b5" },
    rules: casinoRules,
  },
  trebuchet: {
    titleKey: "TOP.TREBUCHET_BUTTON",
    subdomain: "pavlet",
    source: 7,
    rules: sportRules,
  },
  wheel: { titleKey: "WONDER_WHEEL.TITLE", subdomain: "wheel", source: 1, rules: sportRules },
  wheelCup: {
    titleKey: "TOP.SCRATCH_AND_WIN_BUTTON",
    subdomain: "wheel",
    source: 5,
    rules: sportRules,
  },
  wheelKestrom: { titleKey: "LUCKY_BOX.TITLE", subdomain: "wheel", source: 0, rules: sportRules },
  winWheel: { subdomain: "wheel", source: 4, rules: () => sportRules("sport") },
  zumbro: {
    titleKey: "ZUMBRO.TITLE_BUTTON",
    subdomain: "wheel",
    source: 4,
    rules: () => [appRule("/promotions/"), ...casinoRules()],
  },
};
