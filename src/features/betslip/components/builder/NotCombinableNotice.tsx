import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { BetslipController } from "../../BetslipController";

/**
 * Shown if some picks can only be bet on together with others, and there are too few others. Offers to
 * add outcomes that the backend chooses.
 */
export function NotCombinableNotice() {
  const { cards, builder } = useController(BetslipController);
  const isShown = useNotifier(cards, ({ hasTooFewCombinable }) => hasTooFewCombinable);
  if (!isShown) return null;
  return (
    <View style={styles.notice}>
      <NoticeBox
        isWarning
        text={translate("COUPON.INFO.NOT_COMBINABLE_EVENTS")}
        link={{
          text: translate("COUPON.ACTION.ADD_SELECTION"),
          onTap: () => builder.addFakeSelections(),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { padding: 8 } });
