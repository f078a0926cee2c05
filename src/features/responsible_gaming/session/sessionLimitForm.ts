import { limitValues } from "@/core/brand/limitValues";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { translate } from "@/core/localization/translate";
import { limitPeriods, limitsSettings } from "../limits/limitRules";
import type { SessionDurationLimits, SessionLimitPeriodType } from "./SessionDurationLimits";

type ByPeriod<Value> = Readonly<Record<SessionLimitPeriodType, Value>>;

/** What the player has changed in the form. The rest comes from the backend. */
export interface SessionLimitFormState {
  /**
   * In whole hours. Only the fields that the player has touched: the others show the limits in force.
   */
  readonly typed: Readonly<Partial<ByPeriod<string>>>;
  /** The period that the player has selected. */
  readonly period?: SessionLimitPeriodType;
}

/** The form as rendered, and what it would send. */
export interface FilledSessionLimitForm {
  /** Only the selected period, if the form shows one at a time. */
  readonly fields: readonly SessionLimitPeriodType[];
  readonly texts: ByPeriod<string>;
  readonly errors: Readonly<Partial<ByPeriod<string | undefined>>>;
  readonly canSubmit: boolean;
  /** In minutes. Untouched fields keep the limit in force. */
  readonly submitted: Partial<SessionDurationLimits>;
}

/**
 * Whether players can limit their time for only one period: a daily limit, for example, removes the
 * weekly and the monthly one.
 */
export const isSessionSinglePeriodMode = () =>
  limitValues.sessionLimitPeriodPicker && limitsSettings().singlePeriodSelection;

/** The periods that players can limit. */
export function sessionPeriodOptions(): readonly SessionLimitPeriodType[] {
  const { values } = limitsSettings().session;
  const enabled = limitPeriods.filter((period) => values[period].enabled);
  if (!limitValues.sessionLimitPeriodPicker) return enabled;
  return isSessionSinglePeriodMode() && enabled.length > 0 ? enabled : limitPeriods;
}

const each = <Value>(write: (period: SessionLimitPeriodType) => Value): ByPeriod<Value> => ({
  daily: write("daily"),
  weekly: write("weekly"),
  monthly: write("monthly"),
});

export function fillSessionLimitForm(
  { typed, period }: SessionLimitFormState,
  inForce: SessionDurationLimits,
): FilledSessionLimitForm {
  const offered = sessionPeriodOptions();
  // The longest period that has a limit
  const usual = offered.findLast((one) => inForce[one] > 0) ?? offered[0];
  const selected = period ?? usual ?? "daily";
  const fields = limitValues.sessionLimitPeriodPicker ? [selected] : offered;

  const texts = each((one) => typed[one] ?? formatHours(inForce[one]));
  const minutes = each((one) => {
    const hours = fields.includes(one) ? typed[one] : undefined;
    return hours === undefined ? inForce[one] : Number(hours) * 60;
  });
  const isNew = (one: SessionLimitPeriodType) => minutes[one] !== inForce[one];
  const errors = findErrors({ fields, texts, minutes, isNew });

  const isFilled = fields.some((one) => texts[one] !== "");
  const isRight = Object.values(errors).every((error) => error === undefined);
  if (isSessionSinglePeriodMode()) {
    const endsOthers = limitPeriods.some((one) => one !== selected && inForce[one] > 0);
    const canSubmit = isRight && minutes[selected] > 0 && (isNew(selected) || endsOthers);
    return { fields, texts, errors, canSubmit, submitted: { [selected]: minutes[selected] } };
  }
  const canSubmit = limitValues.lenientSessionLimitForm
    ? isFilled
    : isRight && isFilled && fields.some(isNew);
  return { fields, texts, errors, canSubmit, submitted: minutes };
}

/** Players type whole hours, but a limit of "1:30" may have been set elsewhere. */
function formatHours(minutes: number): string {
  const whole = Math.round(minutes);
  if (whole === 0) return "";
  const rest = whole % 60;
  return `${Math.floor(whole / 60)}${rest ? `:${String(rest).padStart(2, "0")}` : ""}`;
}

interface CheckedForm extends Pick<FilledSessionLimitForm, "fields" | "texts"> {
  readonly minutes: SessionDurationLimits;
  readonly isNew: (period: SessionLimitPeriodType) => boolean;
}

function findErrors(form: CheckedForm): FilledSessionLimitForm["errors"] {
  if (limitValues.lenientSessionLimitForm) return {};
  const { fields, texts, isNew } = form;
  // To remove a limit, the player types 0: a cleared field is an error.
  const isMissing = (one: SessionLimitPeriodType) => texts[one] === "" && isNew(one);
  if (fields.some(isMissing)) {
    return each((one) => (isMissing(one) ? textOf("MISSING") : undefined));
  }
  return each((one) => (fields.includes(one) ? findBrokenBound(one, form) : undefined));
}

function findBrokenBound(period: SessionLimitPeriodType, { fields, minutes, isNew }: CheckedForm) {
  const { maxValue } = limitsSettings().session.values[period];
  if (isNew(period) && maxValue?.times(60).lt(minutes[period])) {
    return textOf(`${period.toUpperCase()}_ERROR`, { maxValue: maxValue.toFixed() });
  }
  // 0 means no limit, so only a period with a limit can allow less than a shorter one.
  const hasMore = (one: SessionLimitPeriodType) =>
    minutes[period] > 0 && minutes[one] > minutes[period] && (isNew(one) || isNew(period));
  const shorter = fields.slice(0, fields.indexOf(period)).findLast(hasMore);
  return (
    shorter && textOf(`LESS_THAN_${shorter.toUpperCase()}`, { time: formatTime(minutes[shorter]) })
  );
}

const textOf = (key: string, values?: Record<string, string>) =>
  translate(`USER.USER_PAGE.SESSION_LIMITS.${key}`, values);

/** Whole hours in hours, as players type limits, and anything else in minutes. */
const formatTime = (minutes: number) =>
  formatLimitPeriod(
    minutes % 60 ? { unit: "minutes", amount: minutes } : { unit: "hours", amount: minutes / 60 },
  );
