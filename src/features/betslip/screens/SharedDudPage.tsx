/*
 * Shows a shared bet with its type, odds and selections, as found in the slip's `booking.shared`.
 * The page adds nothing to the slip itself: its button closes it with "add" or with no value.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { dudTypeLabel } from "@/core/bets/dudTypeLabel";
import { isForecast } from "@/core/bets/dudTypes";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { BetslipController } from "../BetslipController";
import { EventDataItemWidget } from "../components/sheet/EventDataItemWidget";

export function SharedDudPage({ close }: PageProps<"SharedDudPage">) {
  // `dud` can be missing. The line with the type and odds is then left out and adding is off, but
  // the selections are still listed.
  const { dud, selections } = useController(BetslipController).booking.shared;
  const odds = useOddsFormatter();
  const leftToRight = useLeftToRight();
  // Forecasts can't be copied: the slip would bet on each runner to win.
  const canAdd = dud && !isForecast(dud.type) && selections.some(({ broken }) => !broken);
  // `canAdd` sets both the text and the result of the button, so the two always agree. One working
  // selection is enough: with two of three broken, the bet can still be added. Missing odds and
  // odds of 0 are hidden, and `gt` gives a boolean, so React Native never gets a bare 0 outside a
  // text. More than one selection makes the odds a total, which has its own format.
  return (
    <>
      <PageHeader title={translate("SHARE_DUD.MODAL.TITLE")} />
      <ScrollView>
        {dud && (
          <View style={styles.title}>
            <AppText weight={600}>{dudTypeLabel(dud)}</AppText>
            {dud.odds?.gt(0) && (
              <AppText size="price" weight={600}>
                {leftToRight(
                  selections.length > 1
                    ? odds.formatTotal(dud.odds.toNumber())
                    : odds.format(dud.odds.toNumber()),
                )}
              </AppText>
            )}
          </View>
        )}
        {selections.map((selection) => (
          <View key={selection.eventId}>
            <EventDataItemWidget selection={selection} />
            <HairlineDivider />
          </View>
        ))}
      </ScrollView>
      <PageFooter>
        <CustomButton
          style="primary"
          text={translate(`SHARE_DUD.CONFIRMAITION_DIALOG.${canAdd ? "ADD" : "OK"}`)}
          onTap={() => close(canAdd ? "add" : undefined)}
        />
      </PageFooter>
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 16,
    paddingTop: 8,
  },
});
