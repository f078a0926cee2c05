import { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { listOf } from "@/core/parsing/listOf";
import { eachReadable } from "@/core/parsing/readLenient";
import {
  each,
  type Infer,
  integer,
  object,
  type Schema,
  schemaError,
  strippedText,
  text,
} from "@/core/parsing/schemas";

/** The money of all offers, whatever the player's own is. */
export const offersCurrency = "USD";

const zero = new Decimal(0);

/** 0 for whatever isn't a number: editors fill these in, and leave some out. */
const lenientDecimal: Schema<Decimal> = (found) =>
  typeof found === "number" || typeof found === "string"
    ? (readAmount(found.toString().trim() as Amount) ?? zero)
    : zero;

export const collectionShape = {
  id: integer(),
  name: strippedText(),
  ...each(text(), "coverImage", "collectionImage"),
  /** HTML. */
  description: text(),
  /** What selling it brings, and letting it each month, in percent. */
  ...each(lenientDecimal, "percent", "monthlyIncome"),
  /** How much can be invested, and how much of that still can. */
  ...each(lenientDecimal, "volume", "availableVolume"),
  ...each(lenientDecimal, "unitPrice", "squareMeters", "priceOrSquareMeters"),
};

/** Houses of which players buy shares. */
export type InvestCollection = Infer<typeof collectionShape>;

const readCollection = object(collectionShape);

export function parseInvestCollection(found: Json | undefined): InvestCollection {
  const collection = readCollection(found, "collection");
  // Without its own number it could be taken for another one.
  if (collection.id === 0) throw schemaError("collection.id", "a number");
  return collection;
}

/** Who builds and sells them. */
export interface InvestBrand {
  /** Two countries may number theirs alike. */
  readonly key: string;
  readonly name: string;
  readonly collections: readonly InvestCollection[];
}

/** A country. */
export interface InvestBookTab {
  readonly id: number;
  readonly name: string;
  readonly brands: readonly InvestBrand[];
}

const named = object({ id: integer(), name: strippedText() });

function parseInvestBrand(found: JsonObject, tabId: number): InvestBrand {
  const { id, name } = named(found, "brand");
  const { collection } = found;
  return {
    key: `${tabId} ${id}`,
    name,
    collections: readEach(listOf(collection), parseInvestCollection),
  };
}

function parseInvestBookTab(found: JsonObject): InvestBookTab {
  const tab = named(found, "tab");
  return { ...tab, brands: readEach(valuesOf(found.brand), (it) => parseInvestBrand(it, tab.id)) };
}

/** By country, in the backend's order. */
export const parseInvestBookTabs = (found: Json | undefined): readonly InvestBookTab[] =>
  readEach(valuesOf(found), parseInvestBookTab);

const valuesOf = (found: Json | undefined) => (isJsonObject(found) ? Object.values(found) : []);

/** One that makes no sense doesn't keep the others from the player. */
const readEach = <Item>(found: readonly (Json | undefined)[], read: (item: JsonObject) => Item) =>
  eachReadable(found.filter(isJsonObject), read, "invest book");

/** The same tabs with the collection as it is now. */
export const withCollection = (
  tabs: readonly InvestBookTab[],
  next: InvestCollection,
): readonly InvestBookTab[] =>
  tabs.map((tab) => ({
    ...tab,
    brands: tab.brands.map((brand) => ({
      ...brand,
      collections: brand.collections.map((one) => (one.id === next.id ? next : one)),
    })),
  }));
