import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { refreshPeriodically } from "@/core/backend/refreshPeriodically";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildTimeRangeFilter } from "@/core/sport/queries/buildTimeRangeFilter";
import { buildUpcomingGamesRequest } from "@/core/sport/queries/buildUpcomingGamesRequest";
import { atTime } from "@/core/time/atTime";

const hour = 3600;

/** The games that are still to start today. In the last hour of the day those of tomorrow are, too. */
export class TodayGamesController extends GameListSubscription {
  constructor(backend: Backend) {
    // The backend counts from a moment later than this phone: it may add the game at midnight.
    super(backend, (games) => games.filter(({ startTs }) => startTs < endOfWindow()));
  }

  start() {
    this.own(refreshPeriodically(this));
    this.open(() => this.buildRequest());
  }

  private buildRequest(): Command {
    const seconds = Math.round(endOfWindow() - Date.now() / 1000);
    // The day's last hour shows tomorrow's games from its beginning on.
    this.own(
      atTime(Date.now() + (seconds - hour) * 1000, () => this.renew()),
      "lastHour",
    );
    const start_ts = buildTimeRangeFilter(seconds);
    return buildUpcomingGamesRequest("SUBS_TODAY_GAMES", { start_ts });
  }
}

/** The next midnight, in seconds since 1970; from one hour before it the one that follows. */
function endOfWindow(): number {
  const end = midnight(1);
  return Math.round(end - Date.now() / 1000) > hour ? end : midnight(2);
}

/** Days aren't all of the same length. */
const midnight = (days: number): number => new Date().setHours(24 * days, 0, 0, 0) / 1000;
