import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { refreshPeriodically } from "@/core/backend/refreshPeriodically";
import { compareByOrder } from "@/core/sport/compareByOrder";
import { byStart, GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildUpcomingGamesRequest } from "@/core/sport/queries/buildUpcomingGamesRequest";
import { atTime } from "@/core/time/atTime";
import { type CalendarDay, today, toEpochSeconds } from "@/core/time/calendarDays";

/** The games of one day, sorted by sport and start. */
export class WeekGamesController extends GameListSubscription {
  day: CalendarDay = today();

  constructor(backend: Backend) {
    // Sorts by sport first, in the usual order. By start alone, the sports' tabs would change places.
    super(backend, (games) =>
      [...byStart(games)].sort((one, other) => compareByOrder(one.sport, other.sport)),
    );
  }

  selectDay(day: CalendarDay) {
    this.day = day;
    this.own(
      refreshPeriodically(this, () => this.day === today()),
      "clock",
    );
    this.open(() => {
      // If the page stays open past midnight, the chosen day may be over.
      if (this.day < today()) this.day = today();
      this.own(
        atTime(new Date().setHours(24, 0, 0, 0), () => this.refresh()),
        "midnight",
      );
      return buildWeekGamesRequest(this.day);
    });
  }
}

/** The games of this day; for today, only those that haven't started. */
function buildWeekGamesRequest(day: CalendarDay): Command {
  const { start, end } = toEpochSeconds({ start: day, end: day });
  const now = Math.floor(Date.now() / 1000);
  const request = buildUpcomingGamesRequest("SUBS_WEEK_GAMES", {
    "@and": [{ start_ts: { "@gte": Math.max(now, start), "@lt": end } }],
  });
  const order = [{ field: "game.start_ts", direction: "ASC" }];
  return { ...request, params: { ...request.params, order } };
}
