import { type DudHistoryFilter, defaultDudHistoryFilter } from "./DudHistoryFilter";

/** The values by which two filters are compared. Labels are left out where a code is enough. */
const valuesOf = ({ dudType, result, sport, period, dateRange, dudId }: DudHistoryFilter) => ({
  dudType: dudType.code,
  result: result.label,
  sport: sport.sportId,
  time: dateRange ? `${dateRange.start} ${dateRange.end}` : period?.seconds,
  dudId,
});

const differences = (one: DudHistoryFilter, other: DudHistoryFilter) => {
  const [values, others] = [valuesOf(one), valuesOf(other)];
  return (Object.keys(values) as (keyof typeof values)[]).filter(
    (name) => values[name] !== others[name],
  );
};

export const isSameFilter = (one: DudHistoryFilter, other: DudHistoryFilter): boolean =>
  differences(one, other).length === 0;

export const isDefaultFilter = (filter: DudHistoryFilter): boolean =>
  isSameFilter(filter, defaultDudHistoryFilter);

/**
 * The number of options that differ from the default. The result doesn't count: it's chosen with the
 * chips above the list.
 */
export const countOtherChoices = (filter: DudHistoryFilter): number =>
  differences(
    // An emptied id field doesn't count.
    { ...filter, result: defaultDudHistoryFilter.result, dudId: filter.dudId || undefined },
    defaultDudHistoryFilter,
  ).length;
