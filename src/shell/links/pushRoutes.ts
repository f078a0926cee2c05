/*
 * Translates the route names in push messages into places in the app. A caller first finds the
 * route, then asks whether it is for players only, and finally opens it with the message's data.
 * Opening doesn't check the login again, so the caller must do that. Plain routes name a shared
 * link target; the others run a function that picks ids out of the data, which arrive as text.
 */
import { type LinkTargetName, linkPlace, linkTargets } from "@/core/links/linkTargets";
import { openGameForMoney } from "@/core/links/openGameForMoney";
import { translate } from "@/core/localization/translate";
import { openSportLiveTab, openSportTab } from "@/core/navigation/mainTabOpeners";
import { navigationValues } from "@/core/navigation/navigationValues";
import { openPage } from "@/core/navigation/openPage";
import { openPromotionDetailsPage, openPromotionsPage } from "@/core/navigation/pageOpeners";
import type { PushMessage } from "@/core/platform/PushListener";

type PushData = PushMessage["data"];

interface PushRoute {
  /** Guests who tap such a message stay where they are. */
  readonly isForPlayers: boolean;
  /** A place in the app, or a function that opens one with the message's data. */
  readonly leadsTo: LinkTargetName | ((data: PushData) => void);
}

const forAll = (leadsTo: PushRoute["leadsTo"]): PushRoute => ({ leadsTo, isForPlayers: false });
const forPlayers = (leadsTo: PushRoute["leadsTo"]): PushRoute => ({ leadsTo, isForPlayers: true });

/** The places that push messages open, by the backend's route names. */
const pushRoutes = {
  my_profile: forPlayers("profile"),
  my_messages: forPlayers("messages"),
  document_upload: forPlayers("documents"),
  deposit: forPlayers("walletDeposit"),
  sport_bonus: forPlayers("sportBonuses"),
  casino_bonus: forPlayers("casinoBonuses"),
  promotion: forAll(openPromotion),
  promotions: forAll("promotions"),
  promotions_page_filtered_by_sections: forAll(({ slag }) => openPromotionsPage(slag)),
  dud_history: forPlayers("myBets"),
  sport: forAll(openSport),
  balance_history: forPlayers("balanceHistory"),
  results: forAll("results"),
  loyalty_points: forPlayers("loyalty"),
  landing: forAll("top"),
  boosted_bets: forAll("boostedOdds"),
  casino: forAll(openCasino),
  live_dealer: forAll("casinoLive"),
  wonder_wheel: forAll("wheel"),
  sports_tournaments: forAll("sportTournaments"),
  exact_sport_tournaments: forAll(openTournament),
  casino_tournaments: forAll("casinoTournaments"),
  exact_casino_tournament: forAll(openTournament),
  poker: forPlayers("poker"),
  multiple_of_the_day: forPlayers("multiplesOfTheDay"),
  zum_bro: forPlayers("zumbro"),
  virtual_sport: forAll("virtualSports"),
  tv_games: forAll("tvGames"),
  belote: forPlayers(() => openGame("10", translate("GAMES.GAMES_CHAPTERS.BELOTE"))),
  predictor: forPlayers("predictor"),
  // The game is gone, but messages about it may still lie on phones.
  backgammon: forPlayers(() => undefined),
  e_sport_live: forAll("esportLive"),
  e_sport_prematch: forAll("esportPrematch"),
  live_casino: forPlayers(({ openGames }) => openGame(openGames, "Casino")),
  prematch: forAll("sportPrematch"),
  live: forAll("sportLive"),
  popular_matches: forAll("popularBets"),
  bonuses_freespins: forPlayers("freeSpins"),
  exact_slot_game: forAll((data) => openGame(data.open_games, data.game_names)),
} satisfies Readonly<Record<string, PushRoute>>;

/**
 * Derived from the table, so a new route there extends this type by itself. `satisfies` checks the
 * entries yet keeps their exact names, which a type annotation would widen to `string`.
 */
export type NotificationRoute = keyof typeof pushRoutes;

/** Returns the route that a message names, in any letter case; `undefined` for an unknown one. */
export function findPushRoute(name = ""): NotificationRoute | undefined {
  // The table's keys are in lower case, so `E_Sport_Live` finds `e_sport_live`.
  const route = name.toLowerCase();
  // The `in` operator would also accept inherited names such as `constructor`; `hasOwn` takes only
  // the table's own keys, which makes the cast sound.
  return Object.hasOwn(pushRoutes, route) ? (route as NotificationRoute) : undefined;
}

export const isRouteForPlayers = (route: NotificationRoute) => pushRoutes[route].isForPlayers;

export function openPushRoute(route: NotificationRoute, data: PushData) {
  const { leadsTo }: PushRoute = pushRoutes[route];
  // A function gets the message's data; a name is looked up among the link targets, which open
  // without it.
  if (typeof leadsTo === "function") leadsTo(data);
  else linkTargets[leadsTo].open();
}

/** Returns `undefined` for anything but a whole number. */
const readNumber = (text = "") => (/^[+-]?\d+$/.test(text) ? Number(text) : undefined);

/**
 * An `id` of `7` opens promotion 7. Without an `id`, or with one like `7a`, the list of promotions
 * opens instead.
 */
function openPromotion({ id }: PushData) {
  const promotionId = readNumber(id);
  if (promotionId === undefined) openPromotionsPage();
  else openPromotionDetailsPage(promotionId);
}

/**
 * Serves both the sport and the casino route. An `id` that is missing or no whole number becomes
 * 0.
 */
function openTournament({ id }: PushData) {
  openPage("TournamentDetailsPage", { tournamentId: readNumber(id) ?? 0, place: linkPlace });
}

/**
 * The most precise target wins: the game, then the competition, then the sport. With `game_id` 5
 * and `competition_id` 6, game 5 opens and the competition is ignored.
 */
function openSport({ game_id, competition_id, sport_id }: PushData) {
  if (game_id !== undefined) return openPage("GamePage", { gameId: readNumber(game_id) ?? 0 });
  if (competition_id !== undefined) {
    return openPage("CompetitionPage", { competitionId: readNumber(competition_id) ?? 0 });
  }
  const id = readNumber(sport_id);
  // Without a readable sport there is nothing to select, so the general sport tab opens.
  if (id === undefined) return openSportTab();
  openSportLiveTab();
  // The live tab takes its sport from this shared navigation value, not from a page argument.
  navigationValues.setValue("liveIndex", { id });
}

/**
 * Without a game the message leads to the slots; with one, straight into that game.
 */
function openCasino({ game_id }: PushData) {
  if (game_id === undefined) linkTargets.casinoSlots.open();
  else openGame(game_id, translate("GAMES.GAMES_CHAPTERS.CASINO"));
}

/**
 * Starts the game for real money, which makes guests log in first. That is why `exact_slot_game`
 * can be open to all in the table and still not let a guest play.
 */
const openGame = (gameId = "", title = "") => openGameForMoney(gameId, linkPlace, title);
