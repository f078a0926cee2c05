/*
 * Gives names to the pages and tabs that links can open, and opens them by name. Each entry of the
 * table pairs a function with whether guests must log in, and small factories set that flag.
 * `openLinkTarget` looks up an entry and hands both parts to `requireLogin`. The entries hold
 * functions, so nothing opens while the table is built. Its keys also form the type of valid
 * names, which ties the callers to the table.
 */
import { openLoginFromLink, openRegistrationPage } from "@/core/navigation/loginPages";
import { mainTabs } from "@/core/navigation/MainTabsService";
import {
  openCasinoLiveTab,
  openCasinoSlotsTab,
  openGamesTab,
  openSportLiveTab,
  openSportPrematchTab,
  openSportTab,
  openTopTab,
} from "@/core/navigation/mainTabOpeners";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";
import { openPage } from "@/core/navigation/openPage";
import {
  openCasinoTournamentsPage,
  openDocumentsPage,
  openEsportLivePage,
  openEsportPrematchPage,
  openGreyhoundRacingPage,
  openHelpPage,
  openHorseRacingPage,
  openLatestMovements,
  openLoyaltyPage,
  openLoyaltyShopPage,
  openSportTournamentsPage,
} from "@/core/navigation/pageOpeners";
import type { MiniGame, PageArguments, PageName } from "@/core/navigation/pages";
import { requireLogin } from "@/core/navigation/requireLogin";
import { openMiniGame } from "./openMiniGame";

/** Where the player comes from, for analytics. */
export const linkPlace = "deeplink";

/**
 * The login step isn't part of `open`: `openLinkTarget` adds it, based on `isForPlayers`. Code
 * that calls `open` directly goes without that step.
 */
export interface LinkTarget {
  /**
   * Takes no arguments, so a page that needs some has them fixed in its entry, as `deposit` does
   * with `{ balance: "sport" }`.
   */
  readonly open: () => void;
  /** Whether guests are asked to log in first. */
  readonly isForPlayers: boolean;
}

/**
 * Shared by the pages that take nothing but a place. They all get the same object, so it must not
 * be changed.
 */
const place = { place: linkPlace };

const forAll = (open: () => void): LinkTarget => ({ open, isForPlayers: false });
const forPlayers = (open: () => void): LinkTarget => ({ open, isForPlayers: true });

/**
 * Names of the pages that open without arguments. A name stays if its arguments may be `undefined`
 * and otherwise becomes `never`, which disappears from the union. A page that requires `{ tab:
 * string }` is thus refused by `page` and `playerPage` when compiling, and needs an entry with its
 * own function.
 */
type PlainPage = {
  [Name in PageName]: undefined extends PageArguments<Name> ? Name : never;
}[PageName];

/**
 * `openPage` stands inside a function, so it runs when the link is followed and not when this
 * module loads.
 */
const page = (name: PlainPage) => forAll(() => openPage(name));
const playerPage = (name: PlainPage) => forPlayers(() => openPage(name));
/**
 * Asks guests to log in. `fendaris` doesn't use this helper but `forAll`, so guests can open it.
 */
const miniGame = (game: MiniGame) => forPlayers(() => openMiniGame(game));

/** Sites without a tab for games have them on a page. */
function openGames() {
  // Looks at the tabs on each call, so the choice follows the tabs the app has at that moment.
  if (mainTabs.tabs.includes("games")) openGamesTab();
  else openPage("GamesPage");
}

/**
 * Pages that links and push messages can open without arguments. Routes, rules and pushes share this
 * table.
 */
export const linkTargets = {
  // Main tabs
  top: forAll(openTopTab),
  games: forAll(openGames),
  sport: forAll(openSportTab),
  sportLive: forAll(openSportLiveTab),
  sportPrematch: forAll(openSportPrematchTab),
  casinoSlots: forAll(openCasinoSlotsTab),
  casinoLive: forAll(openCasinoLiveTab),

  // Login and registration
  login: forAll(openLoginFromLink),
  registration: forAll(() => openRegistrationPage()),
  forgotPassword: page("ForgotPasswordPage"),

  // Sport
  recommendedMatches: forAll(() => openPage("RecommendedMatchesPage", place)),
  multiplesOfTheDay: page("PredefinedMultiplesPage"),
  popularBets: forAll(() => openPage("PopularBetsPage", place)),
  boostedOdds: forAll(() => openPage("BoostedOddsPage", place)),
  liveCalendar: page("LiveCalendarPage"),
  esportLive: forAll(openEsportLivePage),
  esportPrematch: forAll(openEsportPrematchPage),
  horseRacing: forAll(() => openHorseRacingPage()),
  greyhoundRacing: forAll(openGreyhoundRacingPage),
  results: page("ResultsMatchesPage"),
  leagueCentre: page("LeagueCentrePage"),
  myBets: forPlayers(openMyBetsPage),

  // Casino and games
  virtualSports: forAll(() => openPage("VirtualSportsPage", {})),
  tvGames: page("TvGamesPage"),
  poker: playerPage("PokerPage"),
  predictor: playerPage("PredictorPage"),
  pinnacle: playerPage("PinnaclePage"),
  sportTournaments: forAll(() => openSportTournamentsPage(linkPlace)),
  casinoTournaments: forAll(() => openCasinoTournamentsPage(linkPlace)),
  cryptoKestrom: miniGame("cryptoKestrom"),
  drolun: miniGame("drolun"),
  fendaris: forAll(() => openMiniGame("fendaris")),
  pavlet: miniGame("pavlet"),
  trebuchet: miniGame("trebuchet"),
  wheel: miniGame("wheel"),
  wheelCup: miniGame("wheelCup"),
  wheelKestrom: miniGame("wheelKestrom"),
  winWheel: miniGame("winWheel"),
  zumbro: miniGame("zumbro"),

  // Money
  balanceHistory: forPlayers(openLatestMovements),
  deposit: forPlayers(() => openPage("DepositPage", { balance: "sport" })),
  transfer: playerPage("TransferPage"),
  walletDeposit: forPlayers(() => openPage("WalletPage", { tab: "deposit", balance: "sport" })),
  wallets: playerPage("WalletsPage"),
  withdrawal: playerPage("WithdrawalPage"),

  // Account
  betslipSettings: page("CouponSettingsPage"),
  documents: forPlayers(openDocumentsPage),
  messages: playerPage("MessagesPage"),
  notificationSettings: page("NotificationPreferencesPage"),
  profile: playerPage("UserPage"),
  referFriend: playerPage("ReferFriendPage"),
  security: playerPage("SecuritySettingsPage"),
  selfExclusion: playerPage("SelfExclusionPage"),
  themeSettings: page("ThemePage"),
  timeOut: playerPage("TimeOutPage"),

  // Rewards
  achievements: playerPage("AchievementsPage"),
  achievementsSite: playerPage("AchievementsWebPage"),
  bonusHistory: playerPage("BonusHistoryPage"),
  bonusRequest: playerPage("BonusRequestPage"),
  cashback: forPlayers(() => openPage("CashbackPage", place)),
  casinoBonuses: playerPage("CasinoBonusesPage"),
  freeSpins: playerPage("FreeSpinsPage"),
  loyalty: forPlayers(() => openLoyaltyPage(linkPlace)),
  loyaltyShop: forPlayers(() => openLoyaltyShopPage(linkPlace)),
  promoCode: forPlayers(() => openPage("PromoCodePage", place)),
  promotions: page("PromotionsPage"),
  rewards: forPlayers(() => openPage("NftRewardsPage", place)),
  sportBonuses: playerPage("SportBonusesPage"),

  // Help
  help: forAll(openHelpPage),
} satisfies Readonly<Record<string, LinkTarget>>;

/**
 * The exact keys are known because the table uses `satisfies`. If it were declared as a
 * `Record<string, LinkTarget>`, this would be `string`, and a misspelt name in a rule would
 * compile.
 */
export type LinkTargetName = keyof typeof linkTargets;

/** Opens the target of a link. Guests may have to log in first. */
export function openLinkTarget(name: LinkTargetName) {
  // The type of `name` ensures that there is an entry. A name from outside, such as a query value,
  // must be mapped to a known one first.
  const { open, isForPlayers } = linkTargets[name];
  // Targets for everyone take this way, too. The flag tells them apart: it's false for `top` and
  // true for `deposit`.
  requireLogin(open, linkPlace, isForPlayers);
}
