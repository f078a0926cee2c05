/*
 * Offers chips for all messages and three common periods, and a button that opens a sheet with
 * further filters. A chip passes its period to the controller's `applyFilter`, and the
 * controller's `filter` in turn decides which chip is marked.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { type FilterPeriodOption, filterPeriodOptions } from "@/core/time/filterPeriodOptions";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import { MessagesController } from "../MessagesController";

/**
 * Picked by position, skipping the second option, so the order of `filterPeriodOptions` matters
 * here.
 */
const [day, , week, month] = filterPeriodOptions;

/** The most useful periods; `undefined` stands for all messages. */
const usualPeriods: readonly (FilterPeriodOption | undefined)[] = [undefined, day, week, month];

/** Selects the period of the listed messages. */
export const MessagesFilterBar = memo(function MessagesFilterBar() {
  const messages = useController(MessagesController);
  const filter = useController(MessagesController, (it) => it.filter);
  const { divider: borderColor } = useAppTheme();
  // A date range leaves `period` undefined, which would otherwise mark the chip for all messages.
  // Periods are compared by identity, so they must be the very objects from `filterPeriodOptions`.
  // Any other filter counts as one behind the button.
  const isUsual = !filter?.dateRange && usualPeriods.includes(filter?.period);
  return (
    <View style={[styles.bar, { borderColor }]}>
      <FilterBar
        icon="calendar"
        moreCount={isUsual ? 0 : 1}
        onMore={() => openSheet("MessagesFilterPage")}
      >
        <ChoiceChipStrip
          items={usualPeriods}
          current={filter?.period}
          isEqual={(current, period) => isUsual && current === period}
          labelOf={(period) => translate(period?.label ?? "MESSAGES.FILTERS_PAGE.ALL")}
          onSelect={(period) => messages.applyFilter(period && { period })}
        />
      </FilterBar>
    </View>
  );
});

const styles = StyleSheet.create({ bar: { borderBottomWidth: 1 } });
