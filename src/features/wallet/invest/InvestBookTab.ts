import { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { listOf } from "@/core/parsing/listOf";
import { mapLenient } from "@/core/parsing/readLenient";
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

/** All offers are priced in this currency, whatever the player's is. */
export const offersCurrency = "USD";

const zero = new Decimal(0);

/** 0 for whatever isn't a number: editors fill these in, and leave some out. */
const lenientDecimal: Schema<Decimal> = (raw) =>
  typeof raw === "number" || typeof raw === "string"
    ? (readAmount(raw.toString().trim() as Amount) ?? zero)
    : zero;

export const collectionShape = {
  id: integer(),
  name: strippedText(),
  ...each(text(), "coverImage", "collectionImage"),
  /** HTML. */
  description: text(),
  /** In percent: the gain from a sale, and the monthly rent. */
  ...each(lenientDecimal, "percent", "monthlyIncome"),
  /** How much can be invested, and how much of that still can. */
  ...each(lenientDecimal, "volume", "availableVolume"),
  ...each(lenientDecimal, "unitPrice", "squareMeters", "priceOrSquareMeters"),
};

/** Houses of which players buy shares. */
export type InvestCollection = Infer<typeof collectionShape>;

const readCollection = object(collectionShape);

export function parseInvestCollection(raw: Json | undefined): InvestCollection {
  const collection = readCollection(raw, "collection");
  // Without an id, it would be mistaken for another one.
  if (collection.id === 0) throw schemaError("collection.id", "a number");
  return collection;
}

/** A company that builds and sells houses. */
export interface InvestBrand {
  /** Unique across countries, unlike the backend's ids. */
  readonly key: string;
  readonly name: string;
  readonly collections: readonly InvestCollection[];
}

/** A tab with the offers of one country, or of all countries. */
export interface InvestBookTab {
  readonly id: number;
  readonly name: string;
  readonly brands: readonly InvestBrand[];
}

const named = object({ id: integer(), name: strippedText() });

function parseInvestBrand(raw: JsonObject, tabId: number): InvestBrand {
  const { id, name } = named(raw, "brand");
  const { collection } = raw;
  return {
    key: `${tabId} ${id}`,
    name,
    collections: readEach(listOf(collection), parseInvestCollection),
  };
}

function parseInvestBookTab(raw: JsonObject): InvestBookTab {
  const tab = named(raw, "tab");
  return { ...tab, brands: readEach(valuesOf(raw.brand), (it) => parseInvestBrand(it, tab.id)) };
}

/** By country, in the backend's order. */
export const parseInvestBookTabs = (raw: Json | undefined): readonly InvestBookTab[] =>
  readEach(valuesOf(raw), parseInvestBookTab);

const valuesOf = (raw: Json | undefined) => (isJsonObject(raw) ? Object.values(raw) : []);

/** Leaves out invalid items. */
const readEach = <Item>(raw: readonly (Json | undefined)[], read: (item: JsonObject) => Item) =>
  mapLenient(raw.filter(isJsonObject), read, "invest book");

/** Returns the tabs with the updated offer. */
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
