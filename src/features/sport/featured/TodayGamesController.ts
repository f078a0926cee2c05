import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { refreshPeriodically } from "@/core/backend/refreshPeriodically";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildTimeRangeFilter } from "@/core/sport/queries/buildTimeRangeFilter";
import { buildUpcomingGamesRequest } from "@/core/sport/queries/buildUpcomingGamesRequest";
import { atTime } from "@/core/time/atTime";

const hour = 3600;

/** Games that start later today; in the last hour of the day, also those of tomorrow. */
export class TodayGamesController extends GameListSubscription {
  constructor(backend: Backend) {
    // The backend counts the seconds from its own, slightly later time, and may include a game at
    // midnight.
    super(backend, (games) => games.filter(({ startTs }) => startTs < endOfWindow()));
  }

  start() {
    this.own(refreshPeriodically(this));
    this.open(() => this.buildRequest());
  }

  private buildRequest(): Command {
    const seconds = Math.round(endOfWindow() - Date.now() / 1000);
    // Reloads when the last hour begins, to add tomorrow's games.
    this.own(
      atTime(Date.now() + (seconds - hour) * 1000, () => this.renew()),
      "lastHour",
    );
    const start_ts = buildTimeRangeFilter(seconds);
    return buildUpcomingGamesRequest("SUBS_TODAY_GAMES", { start_ts });
  }
}

/** The next midnight in epoch seconds; in the last hour of the day, the one after it. */
function endOfWindow(): number {
  const end = midnight(1);
  return Math.round(end - Date.now() / 1000) > hour ? end : midnight(2);
}

/**
 * The coming midnight (1) or the one after it (2) in epoch seconds. Not calculated in steps of 24 hours:
 * when clocks change, days are longer or shorter.
 */
const midnight = (days: number): number => new Date().setHours(24 * days, 0, 0, 0) / 1000;
