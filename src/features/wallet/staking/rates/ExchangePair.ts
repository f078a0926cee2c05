import { decimal, group, text, type ValueOf } from "@/core/parsing/kinds";

const exchangePair = {
  pairId: text(),
  /** "kzq/usdt" */
  pairName: text(),
  lastPrice: decimal(),
};

/** What one currency costs in another at the crypto exchange. */
export type ExchangePair = ValueOf<typeof exchangePair>;

/** Throws where the price isn't a number. */
export const parseExchangePair = group(exchangePair);
