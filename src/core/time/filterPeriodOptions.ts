/** A filter for the last days of a list. `label` is a text key. */
export interface FilterPeriodOption {
  readonly label: string;
  readonly seconds: number;
}

const day = 86_400;

export const filterPeriodOptions = [
  { label: "COUPON.MY_BETS_FILTER.PERIOD24", seconds: day },
  { label: "COUPON.MY_BETS_FILTER.PERIOD72", seconds: 3 * day },
  { label: "COUPON.MY_BETS_FILTER.PERIOD1W", seconds: 7 * day },
  { label: "COUPON.MY_BETS_FILTER.PERIOD30D", seconds: 30 * day },
] as const satisfies readonly FilterPeriodOption[];
