/*
 * Turns the chosen tab into a shop and watches that shop from mount to unmount. When the tab
 * changes, React stops the old watch before it starts the new one.
 */
import { useEffect } from "react";
import { navigationValues } from "@/core/navigation/navigationValues";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { NftRewardsWithdrawController } from "../NftRewardsWithdrawController";
import type { NftShop } from "../NftShop";
import { nftSourceAt } from "../nftSources";

export const useNftTab = (): number =>
  useNotifier(navigationValues, (values) => values.read("nftRewardsIndex").index ?? 0);

/** The shop that the page shows, kept current while it does. */
export function useNftShop(isMerovane: boolean): NftShop {
  // Read on merovane's page too, where it has no effect, since hooks must run on every render.
  const tab = useNftTab();
  const { shops } = useController(NftRewardsWithdrawController);
  const shop = shops[isMerovane ? "merovane" : nftSourceAt(tab)];
  useEffect(() => shop.watch(), [shop]);
  return shop;
}
