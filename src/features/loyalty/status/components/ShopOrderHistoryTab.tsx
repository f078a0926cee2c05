/*
 * Lists the shop orders that match the current filter, with a bar on top that sums the filter up
 * in words. Orders, status and filter come from the same controller object, `orders`, which the
 * filter sheet also writes to. Applying a filter there therefore changes the bar here without any
 * callback between the two.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { formatCalendarPeriod } from "@/core/time/calendarDays";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { AppText } from "@/ui_kit/text/AppText";
import { LoyaltyController } from "../../LoyaltyController";
import type { ShopOrder } from "../ShopOrder";
import { shopOrderStateOptions } from "../ShopOrderFilter";
import { ShopOrderCard } from "./ShopOrderCard";

const textOf = (name: string) => translate(`LOYALTY_PROGRAM.HISTORY.${name}`);

/** The player's orders, the latest first, as the backend sorts them. */
export function ShopOrderHistoryTab() {
  const { watch, load } = useController(LoyaltyController).orders.list;
  const status = useController(LoyaltyController, (it) => it.orders.list.status);
  const orders = useController(LoyaltyController, (it) => it.orders.list.value);
  const filter = useController(LoyaltyController, (it) => it.orders.filter);
  // Hands the result of `watch` to React as the cleanup for when the tab unmounts.
  useEffect(() => watch(), [watch]);
  return (
    <FilteredList
      top={<Filters />}
      filter={filter}
      status={status}
      items={orders}
      keyOf={keyOf}
      renderItem={renderOrder}
      skeleton={<FilteredListSkeleton count={4} />}
      empty={{ drawing: "box", title: textOf("NO_DATA"), text: textOf("NO_DATA_SUBTITLE") }}
      errorTitle={textOf("ERROR")}
      onRefresh={load}
    />
  );
}

function Filters() {
  const { state, dateRange } = useController(LoyaltyController, (it) => it.orders.filter);
  // Compares by identity, so the filter must hold the very objects of `shopOrderStateOptions`; an
  // equal copy of the first would count as a narrower choice. With the first option and a date
  // range the bar counts 1, with another option as well it counts 2.
  const isNarrow = state !== shopOrderStateOptions[0];
  const period = dateRange ? formatCalendarPeriod(dateRange) : textOf("LATEST_DAY");
  return (
    <FilterBar
      moreCount={(isNarrow ? 1 : 0) + (dateRange ? 1 : 0)}
      onMore={() => openSheet("ShopOrderFilterPage")}
    >
      <View style={styles.filters}>
        <AppText color="textSecondary" numberOfLines={2} maxFontSizeMultiplier={1.2}>
          {`${translate(state.label)}, ${period}`}
        </AppText>
      </View>
    </FilterBar>
  );
}

const keyOf = ({ id }: ShopOrder) => String(id);

/**
 * Defined outside the component, like `keyOf`, so that the list gets the same function on every
 * render.
 */
const renderOrder = ({ item }: { readonly item: ShopOrder }) => <ShopOrderCard order={item} />;

const styles = StyleSheet.create({ filters: { paddingHorizontal: 16 } });
