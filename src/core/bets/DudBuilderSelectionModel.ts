import type { Decimal } from "decimal.js";
import type { JsonObject } from "../backend/protocol";
import { readAmount } from "../formats/readAmount";
import { readNumber, readObject, readText } from "../sport/readValue";

/** A bet builder's bet, as its provider describes it. */
export interface DudBuilderSelectionModel {
  /** The game's name, as the provider writes it. */
  readonly fixture: string;
  readonly priceDetails: SelectionPriceDetails;
}

/** One price in all formats, as the provider writes them. */
export interface SelectionPriceDetails {
  readonly decimal: Decimal | undefined;
  readonly fractional: string;
  readonly american: Decimal | undefined;
  readonly hongKong: Decimal | undefined;
  readonly malay: Decimal | undefined;
  readonly indonesian: Decimal | undefined;
}

export function readDudBuilderDetails(details: JsonObject): DudBuilderSelectionModel {
  const prices = readObject(details.price_details);
  const readPrice = (name: string) => readAmount(readNumber(prices[`${name}_price`], Number.NaN));
  return {
    fixture: readText(details.fixture),
    priceDetails: {
      decimal: readPrice("decimal"),
      fractional: readText(prices.fractional_price),
      american: readPrice("american"),
      hongKong: readPrice("hong_kong"),
      malay: readPrice("malay"),
      indonesian: readPrice("indo"),
    },
  };
}
