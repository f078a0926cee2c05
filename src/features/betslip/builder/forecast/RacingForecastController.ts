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

/** What the player bets on the order in which a race ends. */
export class RacingForecastController extends ChangeNotifier {
  /** By race. */
  private readonly races = new Map<number, PlaceSelections>();
  /** Those that take bets, as far as the player still follows them. */
  private readonly open = new Set<number>();
  /** The race of each page that shows one. */
  private readonly pages = new Map<symbol, number>();
  private readonly requests: BetRequests<string>;
  private readonly noPicks: PlaceSelections;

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

  /** Takes the race as it is by now: whoever was withdrawn can't be bet on, and once it's off nobody. */
  follow({ id: gameId, markets, fields }: GameModel) {
    const market = findWinnerMarket(markets);
    this.setOpen(gameId, !fields.isBlocked && market !== undefined);
    const picks = this.find(gameId);
    // While the market is closed, nobody knows.
    if (!market || picks === this.noPicks) return;
    const runs = ({ id }: EventModel) =>
      market.events.some((runner) => runner.id === id && !runner.isNonRunner);
    const gone = listRunners(picks).filter((runner) => !runs(runner));
    if (gone.length === 0) return;
    this.change(gameId, new Map([...picks].map(([place, all]) => [place, all.filter(runs)])));
    for (const { name } of gone) {
      showToast(translate("RACING.FORECAST.WITHDRAWN", { name }), { type: "warning" });
    }
  }

  /** For each page that shows the race. What was picked there goes with the last one. */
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
   * Call it with what was drawn. False: someone was withdrawn since then, which makes it another bet.
   * `amount` is the stake on all combinations together.
   */
  placeDud(gameId: number, drawn: PlaceSelections, amount: Decimal, oddsFormat: number): boolean {
    if (drawn !== this.find(gameId)) return false;
    const command = buildForecastDudRequest(this.kind, drawn, amount, oddsFormat);
    const runners = listRunners(drawn).map(({ name }) => name);
    const id = JSON.stringify([command.params?.type, command.params?.bets]);
    this.requests.send({ id, subject: runners.join(", ") }, command, (outcome) => {
      if (outcome.status === "unknown") return;
      const { status, answer } = outcome;
      if (status !== "accepted") {
        const title = translate("COUPON.ERROR_TITLE");
        showToast(answer.errorText || title, { type: "error", title });
        return;
      }
      showToast(translate("COUPON.DUD_ACCEPTED"), { type: "success" });
      // What was picked since then is the next bet.
      if (drawn === this.find(gameId)) this.change(gameId, this.noPicks);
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
      // -1: the price is made when the race starts.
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
