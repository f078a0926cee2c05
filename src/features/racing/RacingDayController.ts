import type { Backend } from "@/core/backend/Backend";
import type { ListedGame } from "@/core/sport/compareGames";
import { byStart, GameListSubscription } from "@/core/sport/GameListSubscription";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { atTime } from "@/core/time/atTime";
import type { CalendarDay } from "@/core/time/calendarDays";
import { buildRacingDaysRequest, buildRacingTabRequest } from "./racingRequests";
import { nextOffRaces, type RacingDayTab, racesOfDay, racingTabsFor } from "./racingTabs";
import type { RacingTypeEnum } from "./racingTypes";
import { watchStarts } from "./watchStarts";

/** Horse or greyhound races by tab: the next races, those of each day, and those far ahead. */
export class RacingDayController extends ChangeNotifier {
  /** A new list when the tabs change, and at midnight, when their titles do. */
  tabs: readonly RacingDayTab[];
  /** The races of the next days. */
  readonly days: GameListSubscription;
  private readonly onDemand: Readonly<Record<string, GameListSubscription>>;
  private selected: RacingDayTab | undefined;
  private races: readonly ListedGame[] = [];

  constructor(
    private readonly type: RacingTypeEnum,
    backend: Backend,
  ) {
    super();
    this.tabs = racingTabsFor(type, []);
    this.days = new GameListSubscription(backend, byStart);
    this.onDemand = {
      futureRaces: new GameListSubscription(backend, byStart),
      specials: new GameListSubscription(backend, byStart),
    };
  }

  start() {
    for (const list of [this.days, ...Object.values(this.onDemand)]) this.own(() => list.dispose());
    this.own(this.days.addListener(() => this.followDays()));
    this.own(watchStarts(this.days, () => this.days.rearrange()));
    for (const list of Object.values(this.onDemand)) {
      this.own(list.addListener(() => this.notify()));
    }
    this.days.open(() => buildRacingDaysRequest(this.type));
    this.awaitMidnight();
  }

  /** The first tab, if the races of the selected day are over. */
  get selectedTab(): RacingDayTab | undefined {
    const { selected, tabs } = this;
    return selected !== undefined && tabs.includes(selected) ? selected : tabs[0];
  }

  /** Races far ahead are only loaded when the player opens their tab. */
  selectTab(tab: RacingDayTab) {
    this.selected = tab;
    if (tab === "futureRaces" || tab === "specials") this.demand(tab);
    this.notify();
  }

  private demand(tab: "futureRaces" | "specials") {
    const list = this.listOf(tab);
    if (list.status === "init") list.open(() => buildRacingTabRequest(tab, this.type));
  }

  /** The subscription that has the races of a tab, with its status. */
  listOf(tab: RacingDayTab): GameListSubscription {
    return this.onDemand[tab] ?? this.days;
  }

  /**
   * The subscription that has the races of a day and region. If none has them yet, returns one that is
   * loading or has failed, or else `days`.
   */
  listOn(day: CalendarDay, regionId?: number): GameListSubscription {
    const lists = [this.days, ...Object.values(this.onDemand)];
    return (
      lists.find(({ games }) => hasRaces(games, day, regionId)) ??
      lists.find(({ status }) => status === "loading" || status === "error") ??
      this.days
    );
  }

  /**
   * Loads races far ahead if needed: the player may have opened such a race from another page, without
   * the tab that loads them.
   */
  lookFor(day: CalendarDay, regionId?: number) {
    if (this.type === "greyhounds" || hasRaces(this.days.games, day, regionId)) return;
    this.demand("futureRaces");
    this.demand("specials");
  }

  /** A new list re-renders the titles: "Tomorrow" becomes "Today". */
  private awaitMidnight() {
    const rename = () => {
      this.tabs = [...this.tabs];
      this.notify();
      this.awaitMidnight();
    };
    this.own(atTime(new Date().setHours(24, 0, 0, 0), rename), "midnight");
  }

  private followDays() {
    if (this.races === this.days.games) return;
    this.races = this.days.games;
    const tabs = racingTabsFor(this.type, this.races);
    if (tabs.join() !== this.tabs.join()) this.tabs = tabs;
    this.notify();
  }
}

const hasRaces = (races: readonly ListedGame[], day: CalendarDay, regionId?: number): boolean =>
  racesOfDay(races, day).some(({ region }) => regionId === undefined || region.id === regionId);

/** The races of a tab, out of all that its list holds. */
export function racesOfTab(tab: RacingDayTab, races: readonly ListedGame[]): readonly ListedGame[] {
  if (tab === "nextOff") return nextOffRaces(races);
  return tab === "futureRaces" || tab === "specials" ? races : racesOfDay(races, tab);
}
