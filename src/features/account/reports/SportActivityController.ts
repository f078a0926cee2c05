/*
 * Loads the player's sport sums for a range of days. The request is built from `range` at the time
 * of each load, so the two can't drift apart. `start` keeps the report current for the default
 * range, and `load` switches to another one.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type CalendarPeriod, toEpochSeconds } from "@/core/time/calendarDays";
import { daysOf, winLossPeriods } from "./winLossPeriods";

/** The player's stakes and wins in sport, for some days. */
export interface SportActivityReport {
  readonly sportStake: number;
  readonly sportWin: number;
  readonly sportReturnAmount: number;
  readonly profit: number;
}

/**
 * The backend takes the range as seconds since the epoch, not as dates.
 */
function buildSportActivityRequest(range: CalendarPeriod): Command {
  const { start, end } = toEpochSeconds(range);
  return {
    command: "get_client_sport_activity",
    params: { from_date: start, to_date: end },
    rid: "GET_CLIENT_SPORT_ACTIVITY",
  };
}

export class SportActivityController extends ChangeNotifier {
  /**
   * Read by the request function below, so it must be set before the report loads.
   */
  range: CalendarPeriod;
  readonly report: BackendResource<SportActivityReport | undefined>;

  constructor(backend: Backend) {
    super();
    const [first] = winLossPeriods();
    // `winLossPeriods` returns at least one period, so the six months here only satisfy the type.
    this.range = daysOf(first ?? { unit: "months", amount: 6 });
    this.report = new BackendResource<SportActivityReport | undefined>(
      backend,
      () => buildSportActivityRequest(this.range),
      readReport,
      undefined,
    );
    this.include(this.report);
  }

  start() {
    this.own(this.report.keepCurrent());
  }

  load(range: CalendarPeriod) {
    // Comes before `load()` below, which would otherwise ask for the former days.
    this.range = range;
    // Cleared first: otherwise the former period's sums would appear under the new dates.
    this.report.clear();
    this.report.load();
  }
}

function readReport(answer: CustomCorvexAnswer): SportActivityReport {
  // A sum that's missing in the answer becomes 0: with only a stake of 40 and a profit of -12.5,
  // `sportWin` and `sportReturnAmount` are 0.
  const read = (name: string) => Number(readJsonPath(answer, ["details", name], "number") ?? 0);
  return {
    sportStake: read("TotalSportStake"),
    sportWin: read("TotalSportWin"),
    sportReturnAmount: read("TotalSportReturnAmount"),
    profit: read("Profit"),
  };
}
