import { racingValues } from "@/core/brand/racingValues";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import type { ListedGame } from "@/core/sport/compareGames";
import {
  type CalendarDay,
  today as currentDay,
  startOfDay,
  toCalendarDay,
} from "@/core/time/calendarDays";
import type { RacingTypeEnum } from "./racingTypes";

/** Text keys for the tabs that aren't days. */
const titles: Readonly<Record<string, string>> = {
  nextOff: "RACING.HORSE_RACING.TABS.NEXT_OFF.TITLE",
  futureRaces: "RACING.HORSE_RACING.TABS.FUTURE_RACES.TITLE",
  specials: "RACING.HORSE_RACING.TABS.SPECIALS.TITLE",
};

/** A tab of a racing page: a day, or "nextOff", "futureRaces", "specials". */
export type RacingDayTab = CalendarDay;

type Races = readonly ListedGame[];

const dayOf = ({ startTs }: ListedGame): CalendarDay => toCalendarDay(new Date(startTs * 1000));

export const racesOfDay = (races: Races, day: CalendarDay): Races =>
  races.filter((race) => dayOf(race) === day);

/** The tabs for these races, which must be sorted by start. */
export function racingTabsFor(type: RacingTypeEnum, races: Races): readonly RacingDayTab[] {
  const days = [...new Set(races.map(dayOf))].slice(0, racingValues.racingDays);
  if (!racingValues.hasAllTabs) return days;
  return type === "horseRacing"
    ? ["nextOff", ...days, "futureRaces", "specials"]
    : ["nextOff", ...days];
}

/** In seconds: later races don't count as next ones. */
const nextOffTime = 5 * 3600;

export function nextOffRaces(races: Races): Races {
  const now = Math.floor(Date.now() / 1000);
  return races.filter(({ startTs }) => startTs >= now && startTs <= now + nextOffTime);
}

export function racingTabTitle(tab: RacingDayTab): string {
  const title = titles[tab];
  if (title) return translate(title);
  const date = startOfDay(tab);
  const today = startOfDay(currentDay());
  // Rounded, since days have 23 or 25 hours when clocks change.
  const ahead = Math.round((date.getTime() - today.getTime()) / 86_400_000);
  if (ahead === 0) return translate("RACING.HORSE_RACING.TABS.TODAY.TITLE");
  if (ahead === 1) return translate("RACING.HORSE_RACING.TABS.TOMORROW.TITLE");
  const isSoon = ahead === 2 || ahead === 3;
  return dateFormatPattern(date, isSoon ? "weekDay" : "dayMonthFullText");
}
