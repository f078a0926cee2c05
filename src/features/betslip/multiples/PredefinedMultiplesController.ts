import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import { onNewSession } from "@/core/backend/sessionEvents";
import { tryToRead } from "@/core/parsing/readLenient";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { isSameList } from "@/core/state/isSameList";
import { after } from "@/core/time/timers";
import { areStakesStale, type BetslipContext, emptyContext } from "../BetslipContext";
import { selectionOdds } from "../BetslipSelection";
import { type DudCard, isCardValid } from "../cards/DudCard";
import { markConflicts } from "../cards/markConflicts";
import { validateDudCard } from "../cards/validateDudCard";
import { BetOrders } from "../quick/BetOrders";
import { SelectionFeed } from "../selections/SelectionFeed";
import { readPredefinedMultiples } from "./readPredefinedMultiples";

/** Without prices after this time, an error is shown. Prices that arrive later still replace it. */
const timeout = 15_000;

/**
 * The multiples of the day, put together by the bookmaker. Each is placed on its own, outside the slip.
 */
export class PredefinedMultiplesController extends ChangeNotifier {
  status: LoadStatus = "init";
  /** The multiples whose outcomes have loaded. A card that hasn't changed stays the same object. */
  predefinedMultiplesVisible: readonly DudCard[] = [];
  private all: readonly DudCard[] = [];
  private context = emptyContext;
  /** The subscriptions to the outcomes of all multiples, by the outcome's id. */
  private readonly feeds = new Map<number, SelectionFeed>();
  private readonly orders: BetOrders;
  private watchers = 0;

  constructor(private readonly backend: Backend) {
    super();
    this.orders = new BetOrders(backend, "center");
    this.include(this.orders);
    this.own(() => this.follow([]));
  }

  /**
   * Loads the multiples and keeps them current. Returns a disposer. Orders that are under way then still
   * show their result.
   */
  watch(): Disposer {
    this.watchers += 1;
    if (this.watchers === 1) this.load();
    return () => {
      this.watchers -= 1;
      if (this.watchers === 0) this.stopWatching();
    };
  }

  /** Loads or reloads the list. Known multiples stay visible meanwhile. */
  load() {
    this.own(
      onNewSession(this.backend, () => this.load()),
      "session",
    );
    const request = { command: "get_predefined_multiples", rid: "GET_PREDEFINED_MULTIPLES" };
    const begin = () => ({ ...request, params: {} });
    const dispose = requestUntilAnswered(this.backend, begin, (outcome) => {
      const { details } = outcome.status === "answered" ? outcome.answer.data : {};
      const cards = tryToRead(() => readPredefinedMultiples(details), "multiples of the day");
      if (outcome.status === "answered" && cards) this.take(cards);
      else this.setStatus("error");
    });
    this.own(dispose, "list");
    this.setStatus("loading");
  }

  /** Call it when the player's money or settings change. */
  followContext(context: BetslipContext) {
    if (context === this.context) return;
    const changes = areStakesStale(this.context, context) ? { stake: "" } : {};
    this.context = context;
    this.update(this.all.map((card) => validateDudCard(context, { ...card, ...changes })));
  }

  setMultipleStake(id: string, stake: string) {
    const change = (card: DudCard) =>
      card.id === id ? validateDudCard(this.context, { ...card, stake }) : card;
    this.update(this.all.map(change));
  }

  isPlacing(id: string): boolean {
    return this.orders.isUnderWay(id);
  }

  /** Pass the card as rendered: the player accepts the prices on the screen. */
  placeMultiple(rendered: DudCard) {
    const { id, stake, selections } = rendered;
    if (!isCardValid(rendered)) return;
    this.orders.place({ id, rid: id, card: rendered, context: this.context }, () => {
      // Clears the stake, unless the player has already entered the next one.
      if (this.all.some((card) => card.id === id && card.stake === stake)) {
        this.setMultipleStake(id, "");
      }
    });
    for (const selection of selections) {
      this.feeds.get(selection.eventId)?.accept(selectionOdds(selection));
    }
    this.update(this.all);
  }

  private take(cards: readonly DudCard[]) {
    const stakes = new Map(this.all.map(({ id, stake }) => [id, stake]));
    this.follow(cards);
    this.status = cards.length > 0 ? "loading" : "loaded";
    const giveUp = () => this.status === "loading" && this.setStatus("error");
    this.own(after(timeout, giveUp), "prices");
    this.update(
      cards.map((card) =>
        validateDudCard(this.context, { ...card, stake: stakes.get(card.id) ?? "" }),
      ),
    );
  }

  /** Subscribes to the outcomes of these cards, and unsubscribes from all others. */
  private follow(cards: readonly DudCard[]) {
    const wanted = new Map(
      cards.flatMap(({ selections }) => selections).map((one) => [one.eventId, one]),
    );
    for (const [eventId, feed] of this.feeds) {
      if (wanted.delete(eventId)) continue;
      this.feeds.delete(eventId);
      feed.dispose();
    }
    for (const [eventId, selection] of wanted) {
      const feed = new SelectionFeed(this.backend, selection);
      this.feeds.set(eventId, feed);
      feed.addListener(() => this.update(this.all));
      feed.start();
    }
  }

  private stopWatching() {
    this.disposeOwned("session", "list", "prices");
    this.follow([]);
    this.update([]);
    this.status = "init";
  }

  private update(cards: readonly DudCard[]) {
    this.all = cards.map((card) => this.refresh(card));
    const visible = this.all.filter(({ selections }) => selections.some(({ name }) => name));
    if (!isSameList(visible, this.predefinedMultiplesVisible)) {
      this.predefinedMultiplesVisible = visible;
    }
    const isComplete = this.all.every(({ selections }) => selections.every((one) => one.isLoaded));
    const hasPrices = visible.length > 0 || (isComplete && this.all.length > 0);
    if (this.status === "loading" && hasPrices) this.status = "loaded";
    this.notify();
  }

  private refresh(card: DudCard): DudCard {
    const current = card.selections.map((one) => this.feeds.get(one.eventId)?.selection ?? one);
    const selections = markConflicts(current);
    if (isSameList(selections, card.selections)) return card;
    return validateDudCard(this.context, { ...card, selections });
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
