import type { DudRecord } from "@/core/bets/DudRecord";
import { dudStatuses } from "@/core/bets/dudStatuses";
import { readUtcDate } from "@/core/formats/parseUtcDate";
import {
  at,
  decimal,
  type Infer,
  integer,
  jsonObject,
  list,
  object,
  type Schema,
  text,
} from "@/core/parsing/schemas";
import { currentCurrency } from "@/core/session/currentCurrency";

/** In ms. An unreadable time becomes NaN, which no bet matches. */
const time: Schema<number> = (raw, path) => readUtcDate(text()(raw, path)) ?? Number.NaN;

const ranges = list({ minAmount: at("minAmount", decimal()), tooltip: text() });

const rangesByCurrency: Schema<ReadonlyMap<string, Infer<typeof ranges>>> = (raw, path) => {
  const entries = Object.entries(jsonObject()(raw, path));
  return new Map(entries.map(([code, list]) => [code, ranges(list, `${path}.${code}`)]));
};

/** The rule for which bets take part in a prize draw, from the site's CMS. */
export const readSportDrawRule = object({
  startTime: at("startTime", time),
  endTime: at("endTime", time),
  outcomeInclude: at("outcomeInclude", list(integer())),
  minTotalOddDecimal: at("minTotalOddDecimal", decimal()),
  ranges: rangesByCurrency,
});

export type SportDrawRuleModel = ReturnType<typeof readSportDrawRule>;

/** The text key of the explanation; empty if the bet doesn't take part. */
export function findSportDrawTooltip(bet: DudRecord, rule: SportDrawRuleModel): string {
  const { startTime, endTime, outcomeInclude, minTotalOddDecimal } = rule;
  const placedAt = bet.dateTime * 1000;
  const takesPart =
    placedAt > startTime &&
    placedAt < endTime &&
    bet.status !== undefined &&
    outcomeInclude.includes(dudStatuses[bet.status].code) &&
    bet.odds?.gte(minTotalOddDecimal) &&
    !bet.isFreeDud;
  if (!takesPart) return "";
  const ofCurrency = rule.ranges.get(bet.currency ?? currentCurrency()) ?? [];
  const range = ofCurrency.find(({ minAmount }) => minAmount.lte(bet.amount));
  const [, number] = range?.tooltip.match(/^draw_range_([123])$/) ?? [];
  return number ? `DUD_HISTORY.SPORT_DRAW.TOOLTIP_${number}` : "";
}
