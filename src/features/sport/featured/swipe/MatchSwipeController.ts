import type { Backend } from "@/core/backend/Backend";
import { isLoadPending, type LoadStatus } from "@/core/backend/LoadStatus";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { GameModel } from "@/core/sport/GameModel";
import { buildGamesListRequest } from "@/core/sport/queries/buildGamesListRequest";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { BetslipController } from "@/features/betslip/BetslipController";
import { buildSwipeDeck, type SwipeCard } from "./buildSwipeDeck";
import { findSwipePick } from "./findSwipePick";
import type { SwipeDeckController } from "./SwipeDeckController";
import { trackSwipe } from "./swipeEvents";

type Betslip = Pick<BetslipController, "addSelection"> & {
  readonly sheet: Pick<BetslipController["sheet"], "collapse">;
};

/** Source of the picked outcomes, for analytics. */
export const swipeSource = "tinder";

/**
 * Games as a stack of swipe cards. The stack is built once, so that no card changes under the finger.
 */
export class MatchSwipeController extends ChangeNotifier {
  cards: readonly SwipeCard[] = [];
  /** The games of the cards with current prices. */
  readonly games: GameListSubscription;
  /** The last known state of each game, by id. */
  private readonly seen = new Map<number, GameModel>();
  private lists: readonly GameListSubscription[] = [];
  private betslip?: Betslip;

  constructor(
    backend: Backend,
    readonly deck: SwipeDeckController<SwipeCard>,
  ) {
    super();
    this.games = new GameListSubscription(backend);
    this.own(() => this.games.dispose());
  }

  /** The stack is made of the games in these lists. */
  start(lists: readonly GameListSubscription[], betslip: Betslip) {
    this.lists = lists;
    this.betslip = betslip;
    for (const list of [this.games, ...lists]) this.own(list.addListener(() => this.deal()));
    this.deal();
  }

  get status(): LoadStatus {
    const statuses = this.lists.map(({ status, games }) => (games.length > 0 ? "loaded" : status));
    if (this.cards.length > 0) return "loaded";
    if (statuses.length === 0 || statuses.some(isLoadPending)) return "loading";
    return statuses.includes("error") ? "error" : "loaded";
  }

  /** A game that has ended, or whose prices are stale, stays on its card without markets. */
  find(gameId: number): GameModel | undefined {
    const lists = [this.games, ...this.lists].filter(({ isStale }) => !isStale);
    const last = this.seen.get(gameId);
    const game =
      lists.map((list) => list.find(gameId)).find((found) => found !== undefined) ??
      (last && last.markets.length > 0 ? new GameModel(last.fields, []) : last);
    if (game) this.seen.set(gameId, game);
    return game;
  }

  retry() {
    for (const list of this.lists) if (list.status === "error") list.refresh();
  }

  private deal() {
    if (this.cards.length > 0) return this.notify();
    const cards =
      this.status === "loading" ? [] : buildSwipeDeck(this.lists.flatMap(({ games }) => games));
    if (cards.length > 0) {
      this.cards = cards;
      for (const { gameId } of cards) this.find(gameId);
      this.deck.start(cards, {
        mayGo: ({ gameId }, direction) => direction === "start" || this.addPick(gameId),
        onSwiped: (card, direction) =>
          trackSwipe(direction, this.cards.indexOf(card), this.find(card.gameId)?.fields),
      });
      this.games.open(() => buildGamesListRequest(cards.map(({ gameId }) => gameId)));
    }
    this.notify();
  }

  /**
   * Adds the card's outcome to the betslip. Shows a message and returns false if that isn't possible.
   */
  private addPick(gameId: number): boolean {
    const game = this.find(gameId);
    const pick = game && findSwipePick(game);
    if (!pick) {
      showToast(translate("SPORT.GAME_CARD.SUSPENDED_BETS"));
      return false;
    }
    const { id: eventId, marketId, price, eventType } = pick.event;
    const outcome = { eventId, gameId, marketId, price, eventType };
    if (!this.betslip?.addSelection({ ...outcome, source: swipeSource })) return false;
    // With quick bet on, the betslip would stay hidden.
    this.betslip.sheet.collapse();
    return true;
  }
}
