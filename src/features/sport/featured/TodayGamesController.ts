import type { Command } from "@/core/backend/protocol";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildTimeRangeFilter } from "@/core/sport/queries/buildTimeRangeFilter";
import { buildUpcomingGamesRequest } from "@/core/sport/queries/buildUpcomingGamesRequest";
import { atTime } from "@/core/time/atTime";

const hour = 3600;

/** The games that are still to start today. In the last hour of the day those of tomorrow are, too. */
export class TodayGamesController extends GameListSubscription {
  start() {
    this.open(() => this.buildRequest());
  }

  private buildRequest(): Command {
    const seconds = todayWindowSeconds();
    // The day's last hour shows tomorrow's games from its beginning on.
    this.own(
      atTime(Date.now() + (seconds - hour) * 1000, () => this.refresh()),
      "lastHour",
    );
    const start_ts = buildTimeRangeFilter(seconds);
    return buildUpcomingGamesRequest("SUBS_TODAY_GAMES", { start_ts });
  }
}

/** From now to the end of the day; from one hour before it to the end of the next. */
function todayWindowSeconds(): number {
  const seconds = secondsUntilMidnight(1);
  return seconds > hour ? seconds : secondsUntilMidnight(2);
}

/** Days aren't all of the same length. */
const secondsUntilMidnight = (days: number): number =>
  Math.round((new Date().setHours(24 * days, 0, 0, 0) - Date.now()) / 1000);
