import { webPlaces } from "@/core/config/webPlaces";
import { continueBankRegistration } from "@/core/navigation/continueBankRegistration";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import { openPage } from "@/core/navigation/openPage";
import {
  openInformationPage,
  openPromotionDetailsPage,
  openPromotionsPage,
} from "@/core/navigation/pageOpeners";
import type { CasinoLobby } from "@/core/navigation/pages";
import { isAddressAt } from "./isAddressAt";
import { type LinkTargetName, linkPlace } from "./linkTargets";
import { playForMoney } from "./openGameForMoney";
import { type AppLink, decode, readId } from "./readAppLink";

/**
 * The pages that links open, by the beginning of the link's path. The rest of the path is ignored,
 * except below `openEndedRoutes`.
 */
export const pageRoutes = {
  "top/": "top",
  "more/": "games",
  "login/": "login",
  "registration/": "registration",
  "forgot-password/": "forgotPassword",
  "sport/live/": "sportLive",
  "sport/prematch/": "sportPrematch",
  "sport/recommended/": "recommendedMatches",
  "sport/multiple-of-the-day/": "multiplesOfTheDay",
  "sport/popular/": "popularBets",
  "sport/boosted-odds/": "boostedOdds",
  "sport/live-calendar/": "liveCalendar",
  "sport/esport/live/": "esportLive",
  "sport/esport/prematch/": "esportPrematch",
  "casino/slots/": "casinoSlots",
  "casino/live/": "casinoLive",
  "wallet/deposit/": "walletDeposit",
  "wallet/balance-history/": "balanceHistory",
  "profile/documents/": "documents",
  "profile/security/": "security",
  "bonuses/sportsbook/": "sportBonuses",
  "bonuses/casino/": "casinoBonuses",
  "bonuses/freespins/": "freeSpins",
  "bonuses/history/": "bonusHistory",
  "bonuses/promo-code/": "promoCode",
  "bonuses/cashback/": "cashback",
  "bonuses/loyalty/": "loyalty",
  "my-bets/": "myBets",
  "dud-builder-history/": "myBets",
  "my-messages/": "messages",
  "results/": "results",
  "wonder-wheel/": "wheel",
  "wonder-wheel-kestrom/": "wheelKestrom",
  "wonder-wheel-world-cup/": "wheelCup",
  "zumbro/": "zumbro",
  "pinnacle/": "pinnacle",
  "poker/": "poker",
  "tv-games/": "tvGames",
  "support/": "help",
  "racing/horse/": "horseRacing",
  "racing/grayhounds/": "greyhoundRacing",
  "settings/notification/": "notificationSettings",
  "settings/theme/": "themeSettings",
  "settings/betslip/": "betslipSettings",
  "tournaments/sport/": "sportTournaments",
  "tournaments/casino/": "casinoTournaments",
} satisfies Readonly<Record<string, LinkTargetName>>;

/** The site has further pages below these. `linkRules` handle them. */
export const openEndedRoutes: readonly string[] = [
  "casino/slots/",
  "casino/live/",
  "tv-games/",
  "tournaments/sport/",
  "tournaments/casino/",
] satisfies readonly (keyof typeof pageRoutes)[];

/**
 * Called with a promise while the link is being handled, so that the page with the link can show it as
 * loading.
 */
export type OnBusy = (work: Promise<unknown>) => void;

/**
 * Returns a function that opens the page, or `undefined` if the link's arguments are invalid. `below` is
 * the path after the route.
 */
type FindPage = (
  below: readonly string[],
  link: AppLink,
  onBusy?: OnBusy,
) => (() => void) | undefined;

export interface DeepLinkRoute {
  /** Matches anywhere in the path, since paths on the site may begin with a language. */
  readonly path: RegExp;
  readonly isForPlayers?: boolean;
  /**
   * Whether the route takes precedence over `pageRoutes` in the app's own links, too. In links to the
   * site, every route does.
   */
  readonly comesFirst?: boolean;
  readonly find: FindPage;
}

/** Routes with arguments, such as the id of a game. The first match counts. */
export const deepLinkRoutes: readonly DeepLinkRoute[] = [
  {
    // The link by which a bank sends a new player back.
    comesFirst: true,
    path: /registration\/idin-continue/,
    find: (_, { address }) => {
      const [, flow = ""] = /idin-continue\?flowUri=(.*)$/s.exec(address) ?? [];
      const url = decode(flow);
      if (!isAddressAt(url, webPlaces.bankRegistration)) return undefined;
      return () => continueBankRegistration(url);
    },
  },
  {
    path: /registration\/prefilled_with/,
    find: (_, { query }) => {
      // Drop the eID's code: only the eID itself can prove who somebody is, not a link.
      const { mitid_code: _code, ...prefilled } = Object.fromEntries(query);
      return () => openRegistrationPage(prefilled);
    },
  },
  {
    path: /sport\/game\/(.*)/,
    find: ([id]) => {
      const gameId = readId(id);
      return gameId === undefined ? undefined : () => openPage("GamePage", { gameId });
    },
  },
  { path: /competition\/1855(?:\/|$)/, find: () => () => openPage("LeagueCentrePage") },
  {
    path: /sport\/competition\/(.*)/,
    find: (below) => {
      const [sportId, regionId, competitionId] = below.map(readId);
      if (competitionId === undefined) return undefined;
      if (sportId === undefined || regionId === undefined) return undefined;
      return () => openPage("CompetitionPage", { competitionId, regionId, sportId });
    },
  },
  {
    path: /casino\/game\/(.*)/,
    isForPlayers: true,
    find: ([gameId, title]) =>
      gameId && title !== undefined ? () => playForMoney(gameId, linkPlace, title) : undefined,
  },
  { path: /casino\/slots\/provider\/(.*)/, find: findProvider("slots") },
  { path: /casino\/live\/provider\/(.*)/, find: findProvider("live") },
  {
    path: /promotions\/category\/(.*)/,
    find:
      ([section]) =>
      () =>
        openPromotionsPage(section),
  },
  {
    path: /promotion\/(.*)/,
    find: ([id]) => {
      const promotionId = readId(id);
      return promotionId === undefined ? undefined : () => openPromotionDetailsPage(promotionId);
    },
  },
  {
    path: /information\/(.*)/,
    find: ([slug], _, onBusy) => {
      if (!slug) return undefined;
      return () => {
        const closed = openInformationPage(slug);
        onBusy?.(closed);
      };
    },
  },
  {
    path: /virtual-sports(.*)/,
    find: (below, { query }) => {
      const last = below.length > 1 ? below.at(-1) : "";
      const gameKey = query.get("provider") || (last === "home" ? "" : last);
      return () =>
        openPage("VirtualSportsPage", gameKey ? { gameKey, title: gameKey.toUpperCase() } : {});
    },
  },
];

function findProvider(lobby: CasinoLobby): FindPage {
  return ([provider, title]) =>
    provider && title !== undefined
      ? () => openPage("CasinoGamesPage", { lobby, providers: [provider], title })
      : undefined;
}
