import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { BetslipSelection } from "../BetslipSelection";
import { buildDetailsRequest, buildOddsRequest, readDetails, readVerdict } from "./builderRequests";
import { toDudBuilderPick } from "./DudBuilderPick";

type Selections = readonly BetslipSelection[];

/**
 * Throttles: the prices of single outcomes change in bursts, and the combined one is requested at most
 * once a second.
 */
const burst = 1000;

const retryDelay = 10_000;

const none: ReadonlySet<number> = new Set();

/**
 * The combined price of outcomes of one game, kept current. Only the backend knows which of them can be
 * combined: the others are left out. It notifies when any of this changes.
 */
export class MatchPrice extends ChangeNotifier {
  /** `undefined` while it's loading: the last price was for other outcomes. */
  odds: Decimal | undefined;
  /** The last request failed. It's retried. */
  hasFailed = false;
  /** Ids of the outcomes that can't be combined with the others. */
  refused = none;
  private picks: Selections = [];
  private readonly details = new Map<number, Partial<BetslipSelection>>();
  private isWaiting = false;

  constructor(
    private readonly backend: Backend,
    private readonly gameId: number,
  ) {
    super();
  }

  /** The outcomes that the combined price is for. */
  get legs(): Selections {
    return this.picks.filter(({ eventId }) => !this.refused.has(eventId));
  }

  /**
   * Call it when the player's picks of the game or their prices change. `picks` are in the order of the
   * taps.
   */
  follow(picks: Selections) {
    const former = new Map(this.picks.map((pick) => [pick.pickId, pick]));
    const hasMore = picks.some(({ pickId, isLoaded }) => former.get(pickId)?.isLoaded !== isLoaded);
    const hasOtherPrices = picks.some(
      ({ pickId, newPrice }) => former.get(pickId)?.newPrice !== newPrice,
    );
    // Refused outcomes get another chance when a pick was removed, or takes bets again.
    const isReset = !this.picks.every((pick) =>
      picks.some((now) => now.pickId === pick.pickId && (now.broken || !pick.broken)),
    );
    this.picks = picks;
    if (isReset) this.refused = none;
    if (isReset || hasMore) this.begin();
    else if (hasOtherPrices) this.askIn(burst);
  }

  /** Requests the price without delay, for example after a reconnect. */
  refresh() {
    this.disposeOwned("wait");
    this.isWaiting = false;
    const { legs } = this;
    // No request while an outcome is suspended: the backend would reject the outcome, and it would stay
    // in `refused`.
    const canAsk = legs.length > 1 && legs.every(({ isLoaded, broken }) => isLoaded && !broken);
    if (canAsk) this.askAbout(legs);
    else this.disposeOwned("request");
  }

  private begin() {
    this.odds = undefined;
    this.hasFailed = false;
    this.refresh();
    this.notify();
  }

  private askIn(ms: number) {
    if (this.isWaiting) return;
    this.isWaiting = true;
    this.own(
      after(ms, () => this.refresh()),
      "wait",
    );
  }

  private askAbout(legs: Selections) {
    const { gameId, details } = this;
    const unknown = legs.filter(({ typeId, eventId }) => !typeId && !details.has(eventId));
    if (unknown.length > 0) return this.askForDetails(unknown.map(({ eventId }) => eventId));
    const picks = legs.map((leg) => ({ ...leg, ...details.get(leg.eventId) }));
    this.request(buildOddsRequest(gameId, picks.map(toDudBuilderPick)), (outcome) => {
      const verdict = outcome.status === "answered" && readVerdict(outcome.answer);
      if (!verdict) return this.fail();
      const rejected = legs.filter(({ eventId }) => verdict.rejectedIds.includes(eventId));
      if (rejected.length > 0) this.refuse(rejected);
      else if (verdict.odds.isZero()) this.refuse(legs.slice(-1));
      else this.take(verdict.odds);
    });
  }

  private askForDetails(eventIds: readonly number[]) {
    this.request(buildDetailsRequest(this.gameId, eventIds), (outcome) => {
      if (outcome.status !== "answered") return this.fail();
      for (const eventId of eventIds) this.details.set(eventId, {});
      for (const { id, typeId, homeValue, awayValue } of readDetails(outcome.answer.data)) {
        this.details.set(id, { typeId, homeValue, awayValue });
      }
      this.refresh();
    });
  }

  /** One request at a time: a newer one replaces it. */
  private request(command: Command, onOutcome: (outcome: RequestOutcome) => void) {
    this.own(this.backend.request(command, onOutcome), "request");
  }

  private take(odds: Decimal) {
    this.hasFailed = false;
    this.odds = odds;
    this.notify();
  }

  private refuse(legs: Selections) {
    this.refused = new Set([...this.refused, ...legs.map(({ eventId }) => eventId)]);
    this.begin();
  }

  /**
   * Called if the request failed, or the answer has no verdict on the outcomes. Price and refusals stay
   * as they are until the next try.
   */
  private fail() {
    this.hasFailed = true;
    this.askIn(retryDelay);
    this.notify();
  }
}
