/*
 * Loads the shop's items from the CMS and turns them into typed objects. `fetchExchangeShopItems`
 * passes the fetched list to `readItems`, which is built on `parseExchangeShopItem`; that one
 * reads the plain fields through `read`, then works out the image and the type.
 */
import { cmsMedia } from "@/core/content/cmsMedia";
import { cmsItem, cmsList, cmsText } from "@/core/content/cmsSchemas";
import { cmsPartnerApiBase } from "@/core/content/cmsUrls";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import { collapseBlanks } from "@/core/formats/plainText";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { decimal, list, type Schema, strippedText } from "@/core/parsing/schemas";
import { asInteger } from "@/core/parsing/singleValues";

/** The types of items. "all" stands for items without a type, and for no filter. */
export const exchangeShopItemTypes = ["all", "sportsbook", "casino", "others"] as const;
/**
 * Derived from the array, so that a type added there is known to the compiler and offered in the
 * filter as well.
 */
export type ExchangeShopItemType = (typeof exchangeShopItemTypes)[number];

/**
 * The key may be `undefined` so that the result of `asInteger` can be looked up directly. A code
 * that isn't listed finds nothing, and the parser then falls back to "all".
 */
const typeCodes: ReadonlyMap<number | undefined, ExchangeShopItemType> = new Map([
  [1, "sportsbook"],
  [2, "casino"],
  [-1, "others"],
]);

const read = cmsItem({
  id: cmsText,
  price: decimal(), // in points
  title: strippedText(),
  description: strippedText(),
  medias: list({ src: cmsMedia }),
});

/** An item in the shop for loyalty points. */
export interface ExchangeShopItem extends Omit<ReturnType<typeof read>, "medias"> {
  /** Empty where it has no picture. */
  readonly image: string;
  readonly type: ExchangeShopItemType;
}

const parseExchangeShopItem: Schema<ExchangeShopItem> = (raw, path) => {
  // Takes out `medias`, since only the first picture's address is kept, as `image`. The type isn't
  // among the fields of `read`, so it's taken from the raw object: a code of 2 gives "casino", and
  // 7 gives "all".
  const { medias, description, ...item } = read(raw, path);
  return {
    ...item,
    description: collapseBlanks(description),
    image: medias[0]?.src ?? "",
    type: (isJsonObject(raw) && typeCodes.get(asInteger(raw.type))) || "all",
  };
};

const readItems = cmsList(parseExchangeShopItem);

export const fetchExchangeShopItems = async (signal: AbortSignal) =>
  readItems(await fetchCmsList(`${cmsPartnerApiBase()}/exchange-items`, signal), "exchange items");
