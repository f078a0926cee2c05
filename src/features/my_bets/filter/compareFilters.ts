import { type DudHistoryFilter, defaultDudHistoryFilter } from "./DudHistoryFilter";

/** What a filter says, apart from its texts. */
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

/** How much the player has chosen, the result left out. */
export const countOtherChoices = (filter: DudHistoryFilter): number =>
  differences(
    // A number that was deleted again chooses nothing.
    { ...filter, result: defaultDudHistoryFilter.result, dudId: filter.dudId || undefined },
    defaultDudHistoryFilter,
  ).length;
