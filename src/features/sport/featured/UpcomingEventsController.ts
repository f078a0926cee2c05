import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { refreshPeriodically } from "@/core/backend/refreshPeriodically";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { type LimitPeriod, timeUnits } from "@/core/config/limitPeriods";
import { siteConfig } from "@/core/config/siteConfig";
import { byStart, GameListSubscription } from "@/core/sport/GameListSubscription";
import { headMarketCondition } from "@/core/sport/queries/conditions";
import { wholeGameQueryFields } from "@/core/sport/queries/wholeGameQueryFields";
import { atTime } from "@/core/time/atTime";

/** Where the site names no periods. */
const usualPeriod: LimitPeriod = { unit: "minutes", amount: 30 };

/** How many games the home page has room for. */
const shortList = 10;

/** Milliseconds by which clocks differ, and between two questions: some games begin late. */
const moment = 5000;
const pause = 60_000;

/** The games that start next, in one of the site's periods: the first begins now, each other after the last. */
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

  /** `isShort`: no more than the home page shows. */
  start({ isShort }: { readonly isShort: boolean }) {
    // On the home page nothing stands in the place of a list that didn't come, and no button.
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

  /** The backend leaves in what has begun since it was asked, and then the next games have no room. */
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
