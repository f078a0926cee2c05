/*
 * Lists past limit changes below a picker for the days they cover. The controller holds the loaded
 * period, the changes and their status, and both the list and the picker read it. Newly picked
 * dates stay in the picker until its button hands them to the controller, so picking alone loads
 * nothing.
 */
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { hapticClick } from "@/core/platform/haptics";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { CalendarPeriod } from "@/core/time/calendarDays";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomPeriodField } from "@/ui_kit/fields/CustomPeriodField";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { useWatched } from "../../components/useWatched";
import type { LimitChangeRecord } from "../LimitChangeRecord";
import { findLastMonth, LimitsController } from "../LimitsController";
import { LimitChangeCard } from "./LimitChangeCard";

const textOf = (key: string) =>
  translate(`USER.USER_PAGE.DEPOSIT_LIMITS.TAB.LIMITS_HISTORY.${key}`);

/**
 * The longest period that the history can cover. Players change limits so rarely that even a year's list
 * is short.
 */
const maxDays = 366;

export function LimitsHistoryTab() {
  const controller = useController(LimitsController);
  const status = useController(LimitsController, (it) => it.changes.status);
  const changes = useController(LimitsController, (it) => it.changes.value);
  // Can be undefined as long as no period was asked for; the picker then shows the last month.
  const period = useController(LimitsController, (it) => it.period);
  useWatched(controller.changes);
  return (
    <FilteredList
      top={<Period />}
      filter={period}
      status={status}
      items={changes}
      keyOf={keyOf}
      renderItem={renderItem}
      skeleton={<RowsSkeleton />}
      empty={{ drawing: "receipt", title: textOf("EMPTY.TITLE"), text: textOf("EMPTY.TEXT") }}
      errorTitle={textOf("ERROR")}
      onRefresh={controller.changes.load}
    />
  );
}

/**
 * Records that share an id still get keys of their own if their time, period type or type name
 * differs. Missing parts become empty: id 7 at time 100 with nothing else gives "7,100,,".
 */
const keyOf = (change: LimitChangeRecord) =>
  [change.id, change.created, change.periodType, change.typeName].join();

/**
 * Stands outside the component, like `keyOf`, so the list gets the same function on each render.
 */
const renderItem = ({ item }: { readonly item: LimitChangeRecord }) => (
  <LimitChangeCard change={item} />
);

/** The days of which the player wants to see the changes. */
function Period() {
  const controller = useController(LimitsController);
  // The period that the list is about, as opposed to the one being picked.
  const shown = useController(LimitsController, (it) => it.period) ?? findLastMonth();
  // Undefined until the player picks dates. From then on, the field shows these and not `shown`.
  const [chosen, setChosen] = useState<CalendarPeriod>();
  const { divider: borderColor } = useAppTheme();
  // Two whole dates need the width of a narrow screen, and more at a large font size.
  const flexBasis = 250 * Math.min(useWindowDimensions().fontScale, 1.2);
  // Compares the two ends, since a new object can hold the same days. With 1 to 31 May shown,
  // picking 1 to 30 May enables the button and going back to the 31st disables it. Without a
  // choice this is undefined, hence the check for `true` at the button.
  const isNew = chosen && (chosen.start !== shown.start || chosen.end !== shown.end);
  const load = () => {
    hapticClick("medium");
    // The button is enabled only with a choice, so this just narrows the type.
    if (chosen) controller.loadChangeHistory(chosen);
  };
  return (
    <View style={[styles.top, { borderColor }]}>
      <AppText size="title" weight={600} role="heading" style={styles.heading}>
        {textOf("HEADER")}
      </AppText>
      <View style={styles.row}>
        <View style={[styles.field, { flexBasis }]}>
          <CustomPeriodField
            label={textOf("TEXT_FIELD.LABEL_TEXT")}
            hint={textOf("TEXT_FIELD.HINT_TEXT")}
            value={chosen ?? shown}
            onChanged={setChosen}
            maxDays={maxDays}
          />
        </View>
        <View style={styles.button}>
          <CustomButton
            style="secondary"
            text={textOf("BUTTON")}
            isEnabled={isNew === true}
            onTap={load}
          />
        </View>
      </View>
    </View>
  );
}

const RowsSkeleton = () => (
  <SkeletonPage style={styles.rows}>
    {repeat(6, () => (
      <SkeletonBlock height={38} radius={4} />
    ))}
  </SkeletonPage>
);

/**
 * In `row`, the date field asks for a width of 250 at normal font size and the button for 84. With
 * the gap of 8 they share a line from 342 on; in less space the button wraps below. Both grow to
 * fill their line.
 */
const styles = StyleSheet.create({
  top: { paddingHorizontal: 8, paddingVertical: 16, borderBottomWidth: 1 },
  heading: { paddingHorizontal: 8, marginBottom: 16 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end", gap: 8 },
  field: { flexGrow: 1 },
  button: { flexGrow: 1, flexBasis: 84 },
  rows: { gap: 16, padding: 16 },
});
