import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import type { EventModel } from "@/core/sport/EventModel";
import type { GameModel } from "@/core/sport/GameModel";
import { findWinnerMarket } from "@/core/sport/marketHelpers";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { BetRequests } from "../../placement/BetRequests";
import {
  emptyPlaceSelections,
  forecastDudType,
  listRunners,
  type PlaceSelections,
  type RacingForecastKind,
  type RacingPlace,
  togglePlaceSelection,
} from "./racingForecast";

/** Bets on the order in which the runners of a race finish. */
export class RacingForecastController extends ChangeNotifier {
  private readonly races = new Map<number, PlaceSelections>();
  /** Races that take bets, of those that are on an open page. */
  private readonly open = new Set<number>();
  /** The race of each page that shows one. */
  private readonly pages = new Map<symbol, number>();
  private readonly requests: BetRequests<string>;
  private readonly noPicks: PlaceSelections;
  /** By the picks as they were ordered: the same without runners withdrawn since. */
  private readonly ordered = new Map<PlaceSelections, PlaceSelections>();

  constructor(
    backend: Backend,
    private readonly kind: RacingForecastKind,
  ) {
    super();
    this.noPicks = emptyPlaceSelections(kind);
    this.requests = new BetRequests(backend);
    this.include(this.requests);
  }

  get isPlacing(): boolean {
    return this.requests.isAnyUnderWay;
  }

  find(gameId: number): PlaceSelections {
    return this.races.get(gameId) ?? this.noPicks;
  }

  takesBets(gameId: number): boolean {
    return this.open.has(gameId);
  }

  toggle(gameId: number, runner: EventModel, place: RacingPlace) {
    this.change(gameId, togglePlaceSelection(this.find(gameId), runner, place));
  }

  /**
   * Call it when the race changes. Withdrawn runners leave the picks, and a blocked race takes no bets.
   */
  follow({ id: gameId, markets, fields }: GameModel) {
    const market = findWinnerMarket(markets);
    this.setOpen(gameId, !fields.isBlocked && market !== undefined);
    const picks = this.find(gameId);
    // Without its market, we can't tell who was withdrawn.
    if (!market || picks === this.noPicks) return;
    const runs = ({ id }: EventModel) =>
      market.events.some((runner) => runner.id === id && !runner.isNonRunner);
    const gone = listRunners(picks).filter((runner) => !runs(runner));
    if (gone.length === 0) return;
    const left = new Map([...picks].map(([place, all]) => [place, all.filter(runs)]));
    for (const [sent, now] of this.ordered) if (now === picks) this.ordered.set(sent, left);
    this.change(gameId, left);
    for (const { name } of gone) {
      showToast(translate("RACING.FORECAST.WITHDRAWN", { name }), { type: "warning" });
    }
  }

  /**
   * Call it for each page that shows the race. The picks for the race are cleared when the last of these
   * pages closes.
   */
  enter(gameId: number): Disposer {
    const page = Symbol("page");
    this.pages.set(page, gameId);
    return () => {
      this.pages.delete(page);
      if ([...this.pages.values()].includes(gameId)) return;
      this.setOpen(gameId, false);
      this.change(gameId, this.noPicks);
    };
  }

  /**
   * `rendered` are the picks on the screen. Returns false if they have changed since, for example because a
   * runner was withdrawn: that would be another bet. `amount` is the total stake on all combinations.
   */
  placeDud(
    gameId: number,
    rendered: PlaceSelections,
    amount: Decimal,
    oddsFormat: number,
  ): boolean {
    if (rendered !== this.find(gameId)) return false;
    const command = buildForecastDudRequest(this.kind, rendered, amount, oddsFormat);
    const runners = listRunners(rendered).map(({ name }) => name);
    // By race, not by runners: after a lost answer, a withdrawal must not turn the next tap into a new bet.
    const id = `${this.kind} ${gameId}`;
    this.ordered.set(rendered, rendered);
    this.requests.send({ id, subject: runners.join(", ") }, command, (outcome) => {
      if (outcome.status === "unknown") return;
      const { status, answer } = outcome;
      if (status !== "accepted") {
        const title = translate("COUPON.ERROR_TITLE");
        showToast(answer.errorText || title, { type: "error", title });
        return;
      }
      showToast(translate("COUPON.DUD_ACCEPTED"), { type: "success" });
      // Picks made while it was being placed are for the next bet.
      if (this.ordered.get(rendered) === this.find(gameId)) this.change(gameId, this.noPicks);
    });
    return true;
  }

  private setOpen(gameId: number, isOpen: boolean) {
    if (isOpen === this.open.has(gameId)) return;
    if (isOpen) this.open.add(gameId);
    else this.open.delete(gameId);
    this.notify();
  }

  private change(gameId: number, picks: PlaceSelections) {
    if (picks === this.noPicks) this.races.delete(gameId);
    else this.races.set(gameId, picks);
    this.notify();
  }
}

function buildForecastDudRequest(
  kind: RacingForecastKind,
  selections: PlaceSelections,
  amount: Decimal,
  oddsFormat: number,
): Command {
  return {
    command: "do_dud",
    params: {
      amount: amount.toNumber(),
      // -1: a starting price, not known yet.
      bets: listRunners(selections).map(({ id }) => ({ event_id: id, price: -1 })),
      each_way: false,
      mode: 2,
      odd_type: oddsFormat,
      source: "betting",
      type: dudTypes[forecastDudType(kind, selections)].code,
    },
    rid: "RACING_FORECAST_DO_DUD",
  };
}
