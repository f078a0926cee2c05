/*
 * Loads the changes made to a player's limits over a span of days, for screens to show. The
 * request is built from `period` when a load needs it, so the period has to be set before the
 * load, as `loadChangeHistory` does. Once `start` has run, a profile refreshes the list, and a
 * logout drops both the list and the chosen days, so that the next player begins with the last
 * month.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { Command } from "@/core/backend/protocol";
import { lenientList } from "@/core/parsing/readLenient";
import { list } from "@/core/parsing/schemas";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type CalendarPeriod, toCalendarDay, toEpochSeconds } from "@/core/time/calendarDays";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type LimitChangeRecord, readLimitChangeRecord } from "./LimitChangeRecord";

/**
 * A record that can't be read is left out, and the rest of the list stays.
 */
const readChanges = lenientList(list(readLimitChangeRecord));

/** The last 30 days, with today. */
export function findLastMonth(): CalendarPeriod {
  const start = new Date();
  // 29 and not 30, because today counts too: on 14 March 2026 the period starts on 13 February.
  // `setDate` takes a day below 1 and goes back into the month before.
  start.setDate(start.getDate() - 29);
  return { start: toCalendarDay(start), end: toCalendarDay(new Date()) };
}

/** The history of the player's limits. */
export class LimitsController extends ChangeNotifier {
  readonly changes: BackendResource<readonly LimitChangeRecord[]>;
  /** The days that the history covers; the last month until the player chooses others. */
  period?: CalendarPeriod;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.changes = new BackendResource<readonly LimitChangeRecord[]>(
      backend,
      () => this.buildRequest(),
      ({ data }) => readChanges(data.details, "details"),
      [],
    );
    this.include(this.changes);
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: () => this.changes.refresh(),
        onLogout: () => {
          this.period = undefined;
          this.changes.clear();
        },
      }),
    );
  }

  loadChangeHistory(period: CalendarPeriod) {
    this.period = period;
    // Changes of the former period would pass for those of the new one.
    this.changes.clear();
    this.changes.load();
  }

  private buildRequest(): Command {
    const { start, end } = toEpochSeconds(this.period ?? findLastMonth());
    return {
      command: "get_client_limit_change_history",
      params: { from_date: start, to_date: end },
      rid: "GET_CLIENT_LIMIT_CHANGE_HISTORY",
    };
  }
}
