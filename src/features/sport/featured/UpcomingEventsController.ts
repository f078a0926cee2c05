import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { refreshPeriodically } from "@/core/backend/refreshPeriodically";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { type LimitPeriod, timeUnits } from "@/core/config/limitPeriods";
import { siteConfig } from "@/core/config/siteConfig";
import { byStart, GameListSubscription } from "@/core/sport/GameListSubscription";
import { headMarketCondition } from "@/core/sport/queries/conditions";
import { wholeGameQueryFields } from "@/core/sport/queries/wholeGameQueryFields";
import { hasSameValues } from "@/core/state/hasSameValues";
import { atTime } from "@/core/time/atTime";

/** The only period if the site doesn't configure any. */
const usualPeriod: LimitPeriod = { unit: "minutes", amount: 30 };

/** The number of games shown on the home page. */
const shortList = 10;

/**
 * In ms. The list reloads `moment` after the start of its first game, since clocks differ, but at most
 * once in `pause`.
 */
const moment = 5000;
const pause = 60_000;

/**
 * Upcoming games that start within the selected period, sorted by start. The first period begins now,
 * each other one at the end of the one before.
 */
export class UpcomingEventsController extends GameListSubscription {
  readonly periods: readonly LimitPeriod[];
  selected: LimitPeriod;
  private nextStart: number | undefined;

  constructor(backend: Backend) {
    super(backend, byStart);
    const { periods } = siteConfig().features.upcomingEvents.timeLimits;
    this.periods = periods.length > 0 ? periods : [usualPeriod];
    this.selected = this.periods[0] ?? usualPeriod;
  }

  /**
   * `isShort`: only as many games as the home page shows. `period`: the one that's selected at first, if
   * not the site's first.
   */
  start({ isShort, period }: { readonly isShort: boolean; readonly period?: LimitPeriod }) {
    const selected = period && this.periods.find((one) => hasSameValues(one, period));
    if (selected) this.selected = selected;
    // The home page shows no error and no button to retry, so it retries by itself.
    if (isShort) this.own(retryWithBackoff(this));
    this.own(refreshPeriodically(this));
    this.own(this.addListener(() => this.awaitStart()));
    this.open(() => this.buildRequest(isShort));
  }

  readonly select = (period: LimitPeriod) => {
    if (period === this.selected) return;
    this.selected = period;
    this.refresh();
  };

  /**
   * Reloads when the first game has started. Otherwise started games stay in the limited list, and take
   * the places of the next ones.
   */
  private awaitStart() {
    const start = this.games[0]?.startTs;
    if (start === undefined || start === this.nextStart) return;
    this.nextStart = start;
    const time = Math.max(start * 1000 + moment, Date.now() + pause);
    this.own(
      atTime(time, () => this.renew()),
      "start",
    );
  }

  private buildRequest(isShort: boolean): Command {
    const before = this.periods[this.periods.indexOf(this.selected) - 1];
    const start = {
      "@now": { "@gte": before ? secondsOf(before) : 0, "@lte": secondsOf(this.selected) },
    };
    return {
      command: "get",
      params: {
        source: "betting",
        what: wholeGameQueryFields,
        where: {
          game: { ...(isShort && { "@limit": shortList }), start_ts: start },
          market: headMarketCondition,
        },
      },
      rid: "GET_UPCOMING_EVENTS",
    };
  }
}

const secondsOf = ({ unit, amount }: LimitPeriod): number => timeUnits[unit].minutes * amount * 60;
