import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { parseUtcTimeOfDay, tidyUtcTime } from "./utcTimeOfDay";

/**
 * The hours of one weekday in which the account is open. The fields keep the backend's values, with
 * times in UTC, so that untouched or unreadable days are sent back unchanged.
 */
export interface SelfExclusionSchedule {
  readonly scheduleType: Json;
  readonly timeFrom: Json;
  readonly timeTo: Json;
  /** From 1, Monday, to 7. */
  readonly weekDayFrom: Json;
  readonly weekDayTo: Json;
}

export const newDaySchedule = (day: number): SelfExclusionSchedule => ({
  scheduleType: 1,
  timeFrom: null,
  timeTo: null,
  weekDayFrom: day,
  weekDayTo: day,
});

export const readSchedules = (answer: CustomCorvexAnswer): readonly SelfExclusionSchedule[] =>
  (readJsonPath(answer, ["details", "Schedules"], "list") ?? [])
    .filter(isJsonObject)
    .map(readSchedule);

const readSchedule = (raw: JsonObject): SelfExclusionSchedule => ({
  scheduleType: raw.ScheduleType ?? null,
  timeFrom: tidyUtcTime(raw.TimeFrom ?? null),
  timeTo: tidyUtcTime(raw.TimeTo ?? null),
  weekDayFrom: raw.WeekDayFrom ?? null,
  weekDayTo: raw.WeekDayTo ?? null,
});

export const scheduleToJson = (schedule: SelfExclusionSchedule): JsonObject => ({
  schedule_type: schedule.scheduleType,
  time_from: schedule.timeFrom,
  time_to: schedule.timeTo,
  week_day_from: schedule.weekDayFrom,
  week_day_to: schedule.weekDayTo,
});

export const findDay = (schedules: readonly SelfExclusionSchedule[], day: Json) =>
  schedules.find(({ weekDayFrom }) => String(weekDayFrom) === String(day));

/** Replaces the day's schedule, or adds it. */
export function putSchedule(
  schedules: readonly SelfExclusionSchedule[],
  next: SelfExclusionSchedule,
): readonly SelfExclusionSchedule[] {
  const former = findDay(schedules, next.weekDayFrom);
  return former ? schedules.map((one) => (one === former ? next : one)) : [...schedules, next];
}

export const isComplete = ({ timeFrom, timeTo }: SelfExclusionSchedule): boolean =>
  timeFrom !== null && timeTo !== null;

/** The days that the player has changed. */
export const findChanged = (
  inForce: readonly SelfExclusionSchedule[],
  edited: readonly SelfExclusionSchedule[],
) =>
  edited.filter(({ weekDayFrom, timeFrom, timeTo }) => {
    const former = findDay(inForce, weekDayFrom);
    return former?.timeFrom !== timeFrom || former?.timeTo !== timeTo;
  });

/** Whether a list of the seven days can show all these schedules. */
export const canShowAll = (schedules: readonly SelfExclusionSchedule[]): boolean =>
  schedules.every(
    (schedule) =>
      /^[1-7]$/.test(String(schedule.weekDayFrom)) &&
      findDay(schedules, schedule.weekDayFrom) === schedule &&
      [schedule.timeFrom, schedule.timeTo].every((time) => parseUtcTimeOfDay(time)),
  );
