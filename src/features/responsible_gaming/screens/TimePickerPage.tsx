/*
 * Lets the player set an hour and a minute on two wheels and returns the time through `close`.
 * What is chosen and what is shown are kept apart: the wheels always stand somewhere, but a time
 * counts as chosen only if it was given or a wheel was turned. Each turn passes through `choose`,
 * which keeps the time within the bounds.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { TimeOfDay } from "@/core/time/TimeOfDay";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import { clampToBounds } from "../schedule/clampToBounds";
import { NumberWheel } from "../schedule/components/NumberWheel";
import { wheelRowHeight } from "../schedule/components/useWheel";

const midnight: TimeOfDay = { hour: 0, minute: 0 };

/**
 * Chooses a time of day on two wheels. Without an initial time, none is chosen until the player turns a
 * wheel.
 */
export function TimePickerPage({ arguments: options, close }: PageProps<"TimePickerPage">) {
  // Everything besides the title and the time is a bound and goes to `clampToBounds` as it is.
  const { title, time, ...bounds } = options;
  const { surfaceVariant: backgroundColor } = useAppTheme();
  // Hours are on the left in every language, also in those written from right to left.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  const [chosen, setChosen] = useState(time);
  const shown = chosen ?? clampToBounds(midnight, bounds);
  // The other part comes from the time shown: from 00:00, hour 23 gives 23:00, and minute 2 then
  // gives 23:02. The whole time is clamped after merging, so turning one wheel may also move the
  // other.
  const choose = (part: Partial<TimeOfDay>) =>
    setChosen(clampToBounds({ ...shown, ...part }, bounds));
  // The band comes before the wheels so that it lies behind their numbers.
  return (
    <View>
      <PageHeader title={title} />
      <View style={[styles.wheels, { flexDirection }]}>
        <View style={[styles.band, { backgroundColor }]} />
        <NumberWheel
          name={translate("TIME_PICKER.HOUR")}
          count={24}
          value={shown.hour}
          onChosen={(hour) => choose({ hour })}
        />
        <AppText size="display" weight={600} maxFontSizeMultiplier={1} style={styles.colon}>
          :
        </AppText>
        <NumberWheel
          name={translate("TIME_PICKER.MINUTE")}
          count={60}
          value={shown.minute}
          onChosen={(minute) => choose({ minute })}
        />
      </View>
      <PageFooter>
        <CustomButton
          style="secondary"
          text={translate("TIME_PICKER.BUTTON.TITLE")}
          onTap={() => close(chosen)}
        />
      </PageFooter>
    </View>
  );
}

/**
 * The band has no `top`, so `alignItems` centres it on the middle row.
 */
const styles = StyleSheet.create({
  wheels: { justifyContent: "center", alignItems: "center", marginVertical: 16 },
  band: {
    position: "absolute",
    start: 8,
    end: 8,
    height: wheelRowHeight,
    borderRadius: 5,
  },
  colon: { width: 16, textAlign: "center" },
});
