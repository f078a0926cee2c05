/*
 * Opens a page for choosing several types and applies the result to the shop's filter. That page
 * deals in positions, so types are turned into indexes for it, and its answer back into types.
 */
import { hasCasino } from "@/core/config/hasCasino";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { ExchangeShop } from "./ExchangeShop";
import { exchangeShopItemTypes } from "./ExchangeShopItem";

const textOf = (name: string) => translate(`LOYALTY.ITEM_TYPE.${name.toUpperCase()}`);

/** Lets the player choose which types of items to show. */
export async function chooseItemTypes(shop: ExchangeShop) {
  // Both conversions must use this same shortened list: without a casino, "others" is at index 2
  // and not 3.
  const types = exchangeShopItemTypes.filter((type) => type !== "casino" || hasCasino());
  const chosen = await openPage("SelectSeveralPage", {
    title: textOf("TITLE"),
    options: types.map(textOf),
    selected: [...shop.selectedTypes].map((type) => types.indexOf(type)),
    confirmText: textOf("SHOW"),
    canReset: true,
  });
  // Without an answer the filter stays as it was, whereas an empty answer removes it.
  if (chosen) shop.applyShopFilter(chosen.flatMap((index) => types[index] ?? []));
}
