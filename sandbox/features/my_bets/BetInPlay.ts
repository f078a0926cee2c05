import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import type { PlacedBet, Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import type { Verdict } from "../../sport/markets/settleOutcome";
import { Race } from "../../sport/Race";
import type { World } from "../../World";
import type { Bet, Outcome } from "../betslip/Bet";
import { listOf } from "../betslip/listOf";
import { startingPrice } from "../betslip/readBet";
import { forecastKinds } from "../racing/forecastKinds";
import { countPayout } from "./countPayout";
import { findByEmail } from "./findByEmail";

/** The codes for `outcome` in the bet history. */
const [onHold, open, lost, returned, won] = [-5, 0, 1, 2, 3];
const codes = { won, placed: lost, lost, returned } satisfies Record<Verdict, number>;

/** Milliseconds until the next try to settle a bet that the bookmaker hasn't decided on yet. */
const reviewPause = 10_000;

/**
 * A placed bet with games still to end. After the last one it's settled, and the result is pushed to the
 * player.
 */
export class BetInPlay {
  /** Results by the outcome's index in the bet. */
  private readonly verdicts = new Map<number, Verdict>();

  constructor(
    private readonly world: World,
    private readonly player: Player,
    private readonly id: number,
    private bet: Bet,
  ) {}

  follow() {
    const { games, racecourse } = this.world.sport;
    const contests = [...games, ...racecourse.races];
    const { type, outcomes } = this.bet;
    const forecast = forecastKinds[type];
    for (const game of new Set(outcomes.map(({ game }) => game))) {
      // Outrights aren't among the contests, so bets on them stay open.
      const contest = contests.find(({ item }) => item === game);
      const judges =
        forecast && contest instanceof Race
          ? contest.judgeForecast(
              outcomes.map(({ event }) => event),
              forecast,
            )
          : outcomes.map((one) => one.game === game && contest?.judge(one.event));
      contest?.whenOver(() => {
        if (contest instanceof Race) this.takeStartingPrices(contest);
        for (const [place, judge] of judges.entries()) if (judge) this.take(place, judge());
        this.onEnd(game);
      });
    }
  }

  private takeStartingPrices(race: Race) {
    const isForecast = this.bet.type in forecastKinds;
    const priceOf = ({ event }: Outcome) =>
      isForecast ? race.forecastPriceOf(event) : race.startingPriceOf(event);
    const outcomes = this.bet.outcomes.map((one) =>
      one.game === race.item && one.price === startingPrice ? { ...one, price: priceOf(one) } : one,
    );
    this.bet = { ...this.bet, outcomes };
  }

  private take(place: number, verdict: Verdict) {
    this.verdicts.set(place, verdict);
    const { known } = this;
    if (!known) return;
    const game_end_time = this.world.clock.seconds;
    const result = { outcome: codes[verdict], is_calculated: true, game_end_time };
    const events = listOf(known.events).map((event, index) =>
      index === place && isJsonObject(event) ? { ...event, ...result } : event,
    );
    this.change(known, { events });
  }

  private onEnd({ id, fields }: Item) {
    this.world.sport.finalScores.set(id, String(fields.text_info ?? ""));
    if (this.verdicts.size === this.bet.outcomes.length) this.settle();
  }

  private settle() {
    const { known, world } = this;
    if (known?.outcome === onHold) world.clock.after(reviewPause, () => this.settle());
    // The bet may have been cashed out or replaced meanwhile.
    if (known?.outcome !== open) return;
    const verdicts = this.bet.outcomes.map((_, place) => this.verdicts.get(place)!);
    const payout = countPayout(this.bet, known, verdicts);
    const isReturned = verdicts.every((verdict) => verdict === "returned");
    const outcome = isReturned ? returned : payout > 0 ? won : lost;
    const owner = (known.is_gift && findByEmail(world, known.gift_receiver_email)) || this.player;
    if (payout > 0) owner.book(payout, `win of bet ${this.id}`, this.bet.purse);
    this.change(known, { outcome, payout, calc_date: world.clock.seconds, cash_out: undefined });
    // Pushes the result once: the field is removed right after the push.
    const news = { state: outcome, amount: known.amount, win_amount: payout };
    owner.change({ dud_settlement: { [this.id]: news } });
    world.push();
    owner.change({ dud_settlement: undefined });
  }

  private get known(): PlacedBet | undefined {
    return this.player.bets.get(this.id);
  }

  private change(known: PlacedBet, changes: JsonObject) {
    this.player.bets.set(this.id, { ...known, ...changes });
  }
}
