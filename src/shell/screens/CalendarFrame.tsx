/*
 * Lays out a calendar page around the calendar, which comes as children. It keeps no state: the
 * page passes its selection as text and hears of taps through `onReset` and `onConfirm`. The same
 * text decides whether the reset button is there and whether the other one is enabled.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly title?: string;
  /**
   * Left out only if undefined: an empty string still takes up a line and its margin.
   */
  readonly caption?: string;
  /** The selection as text. While it's empty, there's nothing to confirm or reset. */
  readonly selectedDate: string;
  readonly onReset: () => void;
  readonly onConfirm: () => void;
  readonly testName: string;
  readonly children: ReactNode;
}

/**
 * The frame of a calendar page: its title, a reset button, and a button that shows the selected date and
 * confirms it.
 */
export function CalendarFrame(props: Props) {
  const { title = "", caption, selectedDate, onReset, onConfirm, testName, children } = props;
  // Also part of the confirm button's test ID, which therefore changes with the selection: for a
  // `testName` of `X` it ends in `(isEnabled=false)` at first, and in `(isEnabled=true)` once
  // there's a date.
  const isChosen = selectedDate !== "";
  const reset = {
    text: translate("COMPONENTS.CALENDAR.RESET_BUTTON"),
    onTap: onReset,
    testID: `${testName}_RESET_BUTTON`,
  };
  return (
    <View style={styles.page}>
      <PageHeader title={title} action={isChosen ? reset : undefined} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
        {caption !== undefined && (
          <AppText size="small" color="textSecondary" style={styles.caption}>
            {caption}
          </AppText>
        )}
      </ScrollView>
      <PageFooter>
        <CustomButton
          style="secondary"
          text={translate("COMPONENTS.CALENDAR.SELECTED", { selectedDate })}
          isEnabled={isChosen}
          onTap={onConfirm}
          testID={`${testName}_CustomButton_SELECTED_(isEnabled=${isChosen})`}
        />
      </PageFooter>
    </View>
  );
}

/**
 * `flexShrink` lets the page fit a column of limited height, so that a tall calendar scrolls
 * instead of pushing the footer out of view.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
  content: { paddingBottom: 16 },
  caption: { textAlign: "center", marginTop: 16 },
});
