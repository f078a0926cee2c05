import type { Json, JsonObject } from "@/core/backend/protocol";
import { oddsFormats } from "@/core/formats/OddsFormatter";
import { isJsonObject } from "@/core/parsing/isJsonObject";

/**
 * The price of a bet that was put together on the provider's page, in all odds formats. We don't convert
 * it ourselves, since the provider rounds by its own rules.
 */
export interface ProviderPrices {
  readonly decimal: number;
  readonly fractional: string;
  readonly american: string;
  readonly hongKong: number;
  readonly malay: number;
  readonly indonesian: number;
}

/** A bet that the player has put together on the provider's page. */
export interface ProviderDud {
  /** The provider's id of the bet. */
  readonly uid: string;
  /** A line for each outcome. */
  readonly lines: readonly string[];
  readonly prices: ProviderPrices;
}

const numbers = ["Raw", "Decimal", "Overround", "DecimalPriceRounded"];

/**
 * Reads a message of the provider's page. Returns `undefined` unless the player wants to place a bet.
 */
export function readProviderDud(message: Json | undefined): ProviderDud | undefined {
  const found = typeof message === "string" ? parse(message) : message;
  const { betslipUid: uid, dudBuilderData: data } = isJsonObject(found) ? found : {};
  if (typeof uid !== "string" || uid === "" || !isJsonObject(data)) return undefined;
  const { Selection: lines = [], PriceDetails: details } = data;
  if (!isTexts(lines) || !isJsonObject(details)) return undefined;
  const hasNumbers = numbers.every((name) => typeof details[name] === "number");
  const prices = hasNumbers && readPrices(details);
  return prices ? { uid, lines, prices } : undefined;
}

function readPrices(details: JsonObject): ProviderPrices | undefined {
  const { DecimalPrice: decimal, FractionalPrice: fractional, AmericanPrice: american } = details;
  const { HongKongPrice: hongKong, MalayPrice: malay, IndoPrice: indonesian } = details;
  const isWhole =
    typeof decimal === "number" &&
    typeof fractional === "string" &&
    typeof american === "string" &&
    typeof hongKong === "number" &&
    typeof malay === "number" &&
    typeof indonesian === "number";
  // At 1 or less, the player would win nothing.
  if (!isWhole || decimal <= 1) return undefined;
  return { decimal, fractional, american, hongKong, malay, indonesian };
}

const isTexts = (raw: Json): raw is readonly string[] =>
  Array.isArray(raw) && raw.every((line) => typeof line === "string");

function parse(text: string): Json | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The price in the player's odds format, one of `oddsFormats`. */
export function describeProviderPrice(prices: ProviderPrices, oddsFormat: number): string {
  const names = Object.keys(oddsFormats) as (keyof typeof oddsFormats)[];
  const name = names.find((name) => oddsFormats[name] === oddsFormat) ?? "decimal";
  const price = prices[name];
  if (typeof price === "string") return price;
  // High Malay prices are just below 0.
  return price.toFixed(price > -0.1 && price < 0 ? 5 : 2);
}
