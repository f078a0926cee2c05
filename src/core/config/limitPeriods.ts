import type { Json } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { at, each, jsonObject, list, object, optional, type Schema } from "../parsing/schemas";
import { integer, text } from "./settingSchemas";

/** The length of each unit in minutes, and the text keys of its singular and plural. */
export const timeUnits = {
  minutes: { minutes: 1, one: "USER.TIME_OUT.MINUTE.TITLE", many: "USER.TIME_OUT.MINUTES.TITLE" },
  hours: { minutes: 60, one: "USER.TIME_OUT.HOUR.TITLE", many: "USER.TIME_OUT.HOURS.TITLE" },
  days: { minutes: 1440, one: "USER.TIME_OUT.DAY.TITLE", many: "USER.TIME_OUT.DAYS.TITLE" },
  weeks: { minutes: 10_080, one: "USER.TIME_OUT.WEEK.TITLE", many: "USER.TIME_OUT.WEEKS.TITLE" },
  months: { minutes: 43_200, one: "USER.TIME_OUT.MONTH.TITLE", many: "USER.TIME_OUT.MONTHS.TITLE" },
  years: { minutes: 525_600, one: "USER.TIME_OUT.YEAR.TITLE", many: "USER.TIME_OUT.YEARS.TITLE" },
  infinite: {
    minutes: 52_560_000,
    one: "USER.TIME_OUT.INFINITE.TITLE",
    many: "USER.TIME_OUT.INFINITE.TITLE",
  },
} as const;

export type TimeUnit = keyof typeof timeUnits;

export function timeUnitByName(name: string): TimeUnit {
  return Object.hasOwn(timeUnits, name) ? (name as TimeUnit) : "minutes";
}

export interface LimitPeriod {
  readonly unit: TimeUnit;
  readonly amount: number;
  /**
   * Text key of a name such as "For good", shown instead of amount and unit. Only endless periods have
   * one.
   */
  readonly label?: string;
}

export const minutesOf = ({ unit, amount }: LimitPeriod): number =>
  timeUnits[unit].minutes * amount;

const wholeUnits = ["years", "months", "weeks", "days", "hours"] as const;

/** Picks the largest unit that gives a whole number: 120 minutes are 2 hours, 90 stay 90 minutes. */
export function periodOfMinutes(minutes: number): LimitPeriod {
  const unit = wholeUnits.find((one) => minutes % timeUnits[one].minutes === 0) ?? "minutes";
  return { unit, amount: minutes / timeUnits[unit].minutes };
}

export interface LimitPeriodChoice {
  readonly period: LimitPeriod;
  /** The backend's code for this kind of exclusion. */
  readonly exclusionType: number;
}

/** The periods that a player can choose from, by unit: minutes first, an endless one last. */
export interface LimitPeriodOptions {
  readonly periods: readonly LimitPeriod[];
  /** Whether the player may also enter another number of days. */
  readonly custom: boolean;
  /**
   * Periods for which the site configuration names the backend's exclusion type; undefined if there are
   * none.
   */
  readonly choices?: readonly LimitPeriodChoice[];
}

const countedUnits = ["minutes", "hours", "days", "weeks", "months", "years"] as const;

const isTrue: Schema<boolean> = (raw) => raw === true;

const offer = object({
  ...each(list(integer()), ...countedUnits),
  infinite: isTrue,
  label: at("infinite_tr", optional(text())),
  custom: isTrue,
});

const choice = object({ value: integer(), exclusionType: at("exc_type", integer(-1)) });

const choiceList: Schema<readonly LimitPeriodChoice[]> = (raw, path) => {
  const given = jsonObject()(raw, path);
  const read = (unit: TimeUnit, choices: readonly Json[]) =>
    list(choice)(choices, `${path}.${unit}`).map(({ value, exclusionType }) => ({
      period: { unit, amount: value },
      exclusionType,
    }));
  return [
    ...countedUnits.flatMap((unit) => {
      const choices = given[unit];
      return Array.isArray(choices) ? read(unit, choices) : [];
    }),
    ...read("infinite", isJsonObject(given.infinite) ? [given.infinite] : []),
  ];
};

/**
 * Reads the periods below this key of a setting, or with "" in the setting itself. Choices with an
 * exclusion type are always below "values2".
 */
export function limitPeriodOptions(key = "values"): Schema<LimitPeriodOptions> {
  const read = object({ offer: at(key, offer), choices: at("values2", optional(choiceList)) });
  return (raw, path) => {
    const { offer, choices } = read(raw, path);
    const counted = countedUnits.flatMap((unit) => offer[unit].map((amount) => ({ unit, amount })));
    const endless: LimitPeriod = { unit: "infinite", amount: 1, label: offer.label };
    const periods = offer.infinite ? [...counted, endless] : counted;
    return { periods, custom: offer.custom, choices };
  };
}
