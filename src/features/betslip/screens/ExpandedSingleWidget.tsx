/*
 * Shows the first card of the slip with its stake row and the button that places the bet. The
 * component picks just the card's id, and the row, the summary and the button get no card data
 * from it. The sheet can be closed with the arrow, and `close` also goes to `useSlipEnd`.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { SheetTitle } from "@/ui_kit/frames/SheetTitle";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { BetslipController } from "../BetslipController";
import { CouponSummary } from "../components/sheet/CouponSummary";
import { PlacementNotice } from "../components/sheet/PlacementNotice";
import { SingleRow } from "../components/sheet/SingleRow";
import { useCouponLabel } from "../components/sheet/useCouponLabel";
import { useSlipEnd } from "../components/sheet/useSlipEnd";
import { OncePerFrame } from "../components/stake/OncePerFrame";
import { PlaceDudButtonWidget } from "../components/stake/PlaceDudButtonWidget";

/** A small sheet for a single bet, which leaves most of the page visible. */
export function ExpandedSingleWidget({ close }: PageProps<"ExpandedSingleWidget">) {
  const { cards } = useController(BetslipController);
  // An empty slip gives `undefined`, and the row is then left out. Further cards in the list
  // aren't shown.
  const cardId = useNotifier(cards, ({ list }) => list[0]?.id);
  const label = useCouponLabel();
  useSlipEnd(close);
  // With `handled`, a tap on a control in the scroll view works at once while the keyboard is
  // open, instead of only hiding the keyboard.
  return (
    <OncePerFrame>
      <View style={styles.head}>
        <SheetTitle text={label} testID={`ExpandedSingleWidget_${label}`} />
        <CouponSummary color="textPrimary" />
        <CustomTapArea
          label={translate("SHEET.CLOSE")}
          onTap={() => close()}
          testID="ExpandedSingleWidget_AppIcons.down"
          style={styles.close}
        >
          <AppIcon name="chevronDown" />
        </CustomTapArea>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        <PlacementNotice />
        {cardId && <SingleRow cardId={cardId} isQuick />}
      </ScrollView>
      <PageFooter>
        <PlaceDudButtonWidget />
      </PageFooter>
    </OncePerFrame>
  );
}

/**
 * The side padding equals the width of the close button, which is positioned absolutely and takes
 * no room in the layout. Change both together, or the title may run under the button. The top of 6
 * centres it: (56 - 44) / 2. As the padding is on both sides, it also fits right-to-left layouts,
 * where `start` is on the right.
 */
const styles = StyleSheet.create({
  head: { height: 56, alignItems: "center", justifyContent: "center", paddingHorizontal: 44 },
  close: {
    position: "absolute",
    top: 6,
    start: 0,
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
  },
});
