/*
 * Draws the switch for quick bet, with its name and a button that explains it in an alert. The
 * switch holds no state of its own: a tap goes to the quick controller, and the position is read
 * back from the view state of the sheet. It can stand as a row of its own or sit inside another
 * one.
 */
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomSwitchWidget } from "@/ui_kit/choices/CustomSwitchWidget";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../../BetslipController";

interface Props {
  /**
   * True: the switch is a separate row, with a line above. False: it's part of a row, and shrinks if
   * needed.
   */
  readonly framed?: boolean;
}

/** Switches quick bet on or off, for players who may use it. */
export function QuickDudSwitcherWidget({ framed = false }: Props) {
  const { quick, sheet } = useController(BetslipController);
  // Selected separately so that the switch appears or goes when the offer changes.
  const isOffered = useController(BetslipController, ({ quick }) => quick.isOffered);
  // Any view state whose name starts with "quickDud" counts as on, so a new state with that prefix
  // would also turn the switch on.
  const isOn = useNotifier(sheet, ({ viewState }) => viewState.startsWith("quickDud"));
  const { divider: borderColor, surface: backgroundColor } = useAppTheme();
  // Comes after the hooks, which have to run in the same order whether or not quick bet is
  // offered.
  if (!isOffered) return null;
  // Used three times: as the name of the switch, as the visible text, and within the label of the
  // information button, which has no text of its own.
  const name = translate("COUPON.QUICK_DUD2.CHECKBOX_TITLE");
  return (
    <View style={[styles.row, { backgroundColor }, framed && [styles.framed, { borderColor }]]}>
      <View testID="QuickDudSwitcherWidget_CustomSwitchWidget">
        <CustomSwitchWidget
          name={name}
          value={isOn}
          onChanged={(next) => quick.setQuickDudEnabled(next)}
        />
      </View>
      <AppText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
        {name}
      </AppText>
      <CustomTapArea
        label={translate("FIELDS.MORE_INFORMATION", { field: name })}
        hitSlop={12}
        onTap={() =>
          showAlert(translate("COUPON.QUICK_DUD2.INFO.TITLE"), {
            subtitle: translate("COUPON.QUICK_DUD2.INFO.SUB_TITLE"),
          })
        }
        testID="QuickDudSwitcherWidget_AppIcons.information"
      >
        <AppIcon name="info" size={20} color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

/**
 * Without `framed`, the row has no height or padding of its own and takes those of its
 * surroundings. Both the row and the name may shrink, so in a tight place the one-line name is cut
 * short while the switch and the icon keep their size.
 */
const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  framed: { height: 48, paddingHorizontal: 16, borderTopWidth: 1 },
  name: { flexShrink: 1 },
});
