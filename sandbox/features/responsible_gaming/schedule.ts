import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import { listOf } from "../betslip/listOf";

/** Hours in which players allow themselves to log in, on one day of the week: 1 is Monday. In UTC. */
interface Opening {
  readonly day: number;
  /** Minutes after midnight. If `to` is before `from`, the window ends on the next day. */
  readonly from: number;
  readonly to: number;
}

/**
 * Converts the hours in which a player may log in from the format of the app's request to that of the
 * backend's answer.
 */
export function readSchedules(given: Json | undefined): JsonObject[] {
  return listOf(given).map((entry) => {
    if (
      !isJsonObject(entry) ||
      [entry.time_from, entry.time_to].some((time) => typeof time !== "string")
    ) {
      throw new Refusal(codes.badRequest);
    }
    return {
      ScheduleType: entry.schedule_type ?? 1,
      TimeFrom: entry.time_from ?? null,
      TimeTo: entry.time_to ?? null,
      WeekDayFrom: entry.week_day_from ?? null,
      WeekDayTo: entry.week_day_to ?? null,
    };
  });
}

/** Whether the player may log in at this time. Days without allowed hours aren't restricted. */
export function isOpenAt(schedules: readonly JsonObject[], seconds: number): boolean {
  const time = new Date(seconds * 1000);
  const minutes = time.getUTCHours() * 60 + time.getUTCMinutes();
  const today = time.getUTCDay() || 7;
  const yesterday = today === 1 ? 7 : today - 1;
  const openings = schedules.map(readOpening);
  const goesOn = openings.some(
    ({ day, from, to }) => day === yesterday && to <= from && minutes < to,
  );
  const ofToday = openings.filter(({ day }) => day === today);
  return (
    goesOn ||
    ofToday.length === 0 ||
    ofToday.some(({ from, to }) => minutes >= from && (minutes < to || to <= from))
  );
}

const readOpening = ({ WeekDayFrom, TimeFrom, TimeTo }: JsonObject): Opening => ({
  day: Number(WeekDayFrom),
  from: readMinutes(TimeFrom),
  to: readMinutes(TimeTo),
});

function readMinutes(text: Json | undefined): number {
  const [hours = 0, minutes = 0] = String(text).split(":").map(Number);
  return hours * 60 + minutes;
}
