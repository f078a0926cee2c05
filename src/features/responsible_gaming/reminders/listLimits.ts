/*
 * Turns the loaded limits into the titles, values and percentages of the status dialog, without
 * drawing anything. The sections come in a fixed order: deposits, net deposits, playing time,
 * balance. Data that is missing as a whole leads to a section with a note, while a single absent
 * limit leads to a row saying that there is none. Money and minutes both go through `row` as
 * `Decimal`, so their shares are found in the same way.
 */
import { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { countsInCents } from "@/core/formats/currencyDecimals";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { formatMinutesAsWords } from "../session/formatMinutesAsWords";
import type { SessionDurationLimits } from "../session/SessionDurationLimits";
import type { AllDepositLimits, BalanceLimit } from "./LimitsLoader";
import { findRemainingPercent } from "./usageMarks";

/** The player's limits. Those that couldn't be loaded are missing. */
export interface LimitsStatus {
  /**
   * Also holds the net limit, so if it is missing, two sections show the note for unknown data.
   */
  readonly deposits?: AllDepositLimits;
  /**
   * Only the weekly limit is listed in the dialog.
   */
  readonly time?: SessionDurationLimits;
  /** In minutes. */
  readonly weeklyTimeLeft?: number;
  readonly balance?: BalanceLimit;
}

export interface LimitsStatusRow {
  readonly label: string;
  readonly value: string;
  /** `undefined` without a limit. */
  readonly remainingPercent?: number;
}

export interface LimitsStatusSection {
  readonly title: string;
  readonly rows: readonly LimitsStatusRow[];
  /** Shown instead of rows. */
  readonly note?: string;
}

const textOf = (key: string) => translate(`USER.LIMITS_STATUS_DIALOG.${key}`);

/** Cents are left out, but not the decimals of currencies that count in smaller parts. */
const formatLimitAmount = (amount: Decimal) =>
  appendCurrencySymbol(
    formatAmount(amount, { decimals: countsInCents() ? 0 : undefined, isGrouped: true }),
  );

const formatTime = (minutes: Decimal) => formatMinutesAsWords(minutes.toNumber());

function row(
  label: string,
  limit: Decimal | undefined,
  remaining: Decimal | undefined,
  format = formatLimitAmount,
): LimitsStatusRow {
  // Tests for absence only: a `Decimal` of zero is an object and thus truthy, so callers for whom
  // zero means "no limit" have to apply `unlessZero` first.
  if (!limit) return { label, value: translate("LIMITS.NO_LIMIT") };
  // A limit of 200 with 50 remaining gives 25. If the rest is unknown, the row shows 0 percent.
  return { label, value: format(limit), remainingPercent: findRemainingPercent(limit, remaining) };
}

/** For playing time and the balance, 0 means no limit. */
const unlessZero = (limit?: Decimal) => (limit?.gt(0) ? limit : undefined);

/**
 * Relies on callers passing `undefined` for data that didn't load, as `deposits && [...]` does.
 */
const section = (title: string, rows?: readonly LimitsStatusRow[]): LimitsStatusSection =>
  rows ? { title, rows } : { title, rows: [], note: textOf("UNKNOWN") };

function listDepositLimits(title: string, limits: AllDepositLimits): LimitsStatusSection {
  const { daily, weekly, monthly, remainingDaily, remainingWeekly, remainingMonthly } = limits;
  // One limit is enough for the full list: with only a weekly one, the daily and monthly rows say
  // that there is no limit.
  if (!daily && !weekly && !monthly) return { title, rows: [], note: textOf("SET_ONE") };
  return section(title, [
    row(textOf("BODY.DEPOSIT_DAILY_LABEL"), daily, remainingDaily),
    row(textOf("BODY.DEPOSIT_WEEKLY"), weekly, remainingWeekly),
    row(textOf("BODY.DEPOSIT_MONTHLY"), monthly, remainingMonthly),
  ]);
}

/** The texts of the status dialog: all limits of a player, and how much of each is left. */
export function listLimits(status: LimitsStatus): readonly LimitsStatusSection[] {
  const { deposits, time, weeklyTimeLeft, balance } = status;
  const depositsTitle = textOf("DEPOSIT_LIMITS_TITLE");
  // `new Decimal(undefined)` would throw, so an unknown time is passed on as `undefined`.
  const timeLeft = weeklyTimeLeft === undefined ? undefined : new Decimal(weeklyTimeLeft);
  return [
    deposits ? listDepositLimits(depositsTitle, deposits) : section(depositsTitle),
    section(
      textOf("BODY.NET_DEPOSIT_LIMIT_LABEL"),
      deposits && [
        row(textOf("BODY.DEPOSIT_MONTHLY"), deposits.net.monthly, deposits.net.remaining),
      ],
    ),
    section(
      textOf("BODY.SESSION_DURATION_TITLE"),
      time && [
        row(
          textOf("BODY.DEPOSIT_WEEKLY_LABEL"),
          unlessZero(new Decimal(time.weekly)),
          timeLeft,
          formatTime,
        ),
      ],
    ),
    section(
      textOf("BALANCE_LIMIT"),
      balance && [row(textOf("BODY.AT_MOST"), unlessZero(balance.limit), balance.remaining)],
    ),
  ];
}
