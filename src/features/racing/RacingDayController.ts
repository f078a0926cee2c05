import type { Backend } from "@/core/backend/Backend";
import type { ListedGame } from "@/core/sport/compareGames";
import { byStart, GameListSubscription } from "@/core/sport/GameListSubscription";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CalendarDay } from "@/core/time/calendarDays";
import { buildRacingDaysRequest, buildRacingTabRequest } from "./racingRequests";
import { nextOffRaces, type RacingDayTab, racesOfDay, racingTabsFor } from "./racingTabs";
import type { RacingTypeEnum } from "./racingTypes";

/** The races of horses, or of greyhounds, by tab: the next ones, those of each day, and what is far. */
export class RacingDayController extends ChangeNotifier {
  /** Changes when races come, go or move. */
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
    this.days.open(() => buildRacingDaysRequest(this.type));
  }

  /** The first one takes the place of a day whose races are over. */
  get selectedTab(): RacingDayTab | undefined {
    const { selected, tabs } = this;
    return selected !== undefined && tabs.includes(selected) ? selected : tabs[0];
  }

  /** What stands far ahead is asked for when the player first looks for it. */
  selectTab(tab: RacingDayTab) {
    this.selected = tab;
    if (tab === "futureRaces" || tab === "specials") {
      const list = this.listOf(tab);
      if (list.status === "init") list.open(() => buildRacingTabRequest(tab, this.type));
    }
    this.notify();
  }

  /** Where the races of a tab come from, with how that went. */
  listOf(tab: RacingDayTab): GameListSubscription {
    return this.onDemand[tab] ?? this.days;
  }

  /** Where the races of a day and a region are; those of the next days, unless only another tab has some. */
  listOn(day: CalendarDay, regionId?: number): GameListSubscription {
    const hasRaces = ({ games }: GameListSubscription) =>
      racesOfDay(games, day).some(({ region }) => region.id === (regionId ?? region.id));
    return [this.days, ...Object.values(this.onDemand)].find(hasRaces) ?? this.days;
  }

  private followDays() {
    if (this.races === this.days.games) return;
    this.races = this.days.games;
    const tabs = racingTabsFor(this.type, this.races);
    if (tabs.join() !== this.tabs.join()) this.tabs = tabs;
    this.notify();
  }
}

/** Those of a tab, of all that its list holds. */
export function racesOfTab(tab: RacingDayTab, races: readonly ListedGame[]): readonly ListedGame[] {
  if (tab === "nextOff") return nextOffRaces(races);
  return tab === "futureRaces" || tab === "specials" ? races : racesOfDay(races, tab);
}
