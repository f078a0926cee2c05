/*
 * Shows the items of the shop in a list below a bar with the player's points. The items resource
 * is watched while the component is mounted, and the controller supplies its status and the items
 * that passed the player's filter. PointsBar hands the same shop to chooseItemTypes, so that
 * choice and this list meet in the controller.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { AppText } from "@/ui_kit/text/AppText";
import { formatPoints } from "../../formatPoints";
import { LoyaltyController } from "../../LoyaltyController";
import { chooseItemTypes } from "../chooseItemTypes";
import type { ExchangeShopItem } from "../ExchangeShopItem";
import { ExchangeShopItemCard } from "./ExchangeShopItemCard";

const textOf = (name: string) => translate(`LOYALTY_PROGRAM.EXCHANGE_SHOP.${name}`);

/** The shop where players spend their points. `place` is where it was opened from. */
export function LoyaltyV2ExchangeShop({ place }: { readonly place: string }) {
  // Both functions are taken off the resource and called without it, so they have to work without
  // `this`.
  const { watch, load } = useController(LoyaltyController).shop.items;
  const status = useController(LoyaltyController, (it) => it.shop.items.status);
  // Holds the player's choice only. Casino items are dropped later, in the list's props: of one
  // casino item and one of type "others", a site without a casino shows just the second.
  const items = useController(LoyaltyController, (it) => it.shop.filteredItems);
  const hasCasino = useHasCasino();
  const filter = useController(LoyaltyController, (it) => it.shop.selectedTypes);
  // The state initialiser makes this function once, so the list gets the same one on each render.
  // It captures `place` from the first render, which therefore has to stay the same while the shop
  // is mounted.
  const [renderItem] = useState(() => ({ item }: { readonly item: ExchangeShopItem }) => (
    <ExchangeShopItemCard item={item} place={place} />
  ));
  // The effect returns what watch returns, so the watching ends on unmount.
  useEffect(() => watch(), [watch]);
  return (
    <FilteredList
      top={<PointsBar />}
      filter={filter}
      status={status}
      items={hasCasino ? items : items.filter(({ type }) => type !== "casino")}
      keyOf={({ id }) => id}
      renderItem={renderItem}
      skeleton={<FilteredListSkeleton count={4} />}
      empty={{ drawing: "gift", title: textOf("NO_DATA"), text: textOf("NO_DATA_SUBTITLE") }}
      errorTitle={textOf("ERROR")}
      onRefresh={load}
    />
  );
}

/** The player's points, and the filter of the shop. */
function PointsBar() {
  const { surface: backgroundColor } = useAppTheme();
  const { shop } = useController(LoyaltyController);
  const points = useController(LoyaltyController, (it) => it.points);
  // A yes or no, so the bar counts one active filter however many types are chosen.
  const isFiltered = useController(LoyaltyController, (it) => it.shop.hasActiveShopFilter);
  return (
    <View style={{ backgroundColor }}>
      <FilterBar moreCount={isFiltered ? 1 : 0} onMore={() => chooseItemTypes(shop)}>
        <AppText color="textSecondary" numberOfLines={1} style={styles.points}>
          {`${textOf("SUBTITLE")} `}
          <AppText weight={600}>
            {translate("LOYALTY_PROGRAM.POINTS", { price: formatPoints(points) })}
          </AppText>
        </AppText>
      </FilterBar>
    </View>
  );
}

const styles = StyleSheet.create({ points: { paddingHorizontal: 16 } });
