/*
 * Draws the row of period chips above a history, inside a FilterBar whose remaining props the
 * caller supplies. It keeps no state: the chosen period comes in, and a tap goes out through
 * `onPeriod`.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import { type HistoryPeriod, usualPeriods } from "../HistoryPeriod";

interface Props extends Omit<ComponentProps<typeof FilterBar>, "children"> {
  /**
   * Without a period, the first of the usual ones is marked as current.
   */
  readonly period?: HistoryPeriod;
  readonly onPeriod: (period: HistoryPeriod) => void;
}

/**
 * A period of chosen days may have no label, so it reads as an empty text instead of failing.
 */
export const labelOfPeriod = (period: HistoryPeriod) =>
  "label" in period ? translate(period.label) : "";

/** Chips for the period, and the button for more filters. */
export function HistoryFilterBar({ period = usualPeriods[0], onPeriod, ...more }: Props) {
  const { divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.bar, { borderColor }]}>
      <FilterBar {...more}>
        <ChoiceChipStrip
          items={usualPeriods}
          current={period}
          labelOf={labelOfPeriod}
          onSelect={onPeriod}
        />
      </FilterBar>
    </View>
  );
}

const styles = StyleSheet.create({ bar: { borderBottomWidth: 1 } });
