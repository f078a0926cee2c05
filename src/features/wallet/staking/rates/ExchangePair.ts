import { decimal, type Infer, object, text } from "@/core/parsing/schemas";

const exchangePair = {
  pairId: text(),
  /** Such as "kzq/usdt". */
  pairName: text(),
  lastPrice: decimal(),
};

/** The price of one currency in another at the crypto exchange. */
export type ExchangePair = Infer<typeof exchangePair>;

/** Throws where the price isn't a number. */
export const parseExchangePair = object(exchangePair);
