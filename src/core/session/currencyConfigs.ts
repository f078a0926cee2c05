export interface CurrencyConfig {
  readonly id: number;
  readonly name: string;
  /** The number of decimals in an amount. */
  readonly rounding: number;
  /** The currency's code, such as "EUR". */
  readonly isoLong: string;
  readonly rate: number;
}

let configs: readonly CurrencyConfig[] = [];

/** The partner's currencies, in the backend's order. Empty until they've loaded. */
export const currencyConfigs = (): readonly CurrencyConfig[] => configs;

export function setCurrencyConfigs(next: readonly CurrencyConfig[] = []) {
  configs = next;
}
