/*
 * Draws a bar from the quick bet state held by the shared `BetslipController`. While a bet is
 * being placed, a spinner and a loading text replace the warning icon and the hint; the stake
 * stays visible in both states. The two buttons act on the same `quick` object. The pencil calls
 * `editQuickDud` at once, but the cross goes through `ask`, so quick bet is turned off only after
 * the alert is confirmed.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { showAlert } from "@/core/feedback/showAlert";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { BetslipController } from "../../BetslipController";

/** The bar at the bottom of pages with prices while quick bet is on: it shows the stake of each tap. */
export function QuickDudWidget() {
  const { quick } = useController(BetslipController);
  const isPlacing = useNotifier(quick, ({ isPlacing }) => isPlacing);
  const stake = useNotifier(quick, ({ settings }) => settings.stake);
  const { betslipBarWarningFill: backgroundColor } = useAppTheme();
  // The context is null without a safe area provider above, and then the bar gets no extra padding
  // at the bottom.
  const paddingBottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  const leftToRight = useLeftToRight();
  // With `isPlacing` the key is `COUPON.QUICK_DUD2.DUD_LOADING`, otherwise
  // `COUPON.QUICK_DUD2.TYPE_INFO_TEXT`. The translated text is also part of the test ID, which
  // therefore changes with the language and the state.
  const text = translate(`COUPON.QUICK_DUD2.${isPlacing ? "DUD_LOADING" : "TYPE_INFO_TEXT"}`);
  // Kept apart from `leftToRight`, which is applied just for display: the test ID takes the plain
  // formatted sum.
  const amount = formatMoney(stake);
  return (
    <View style={[styles.bar, { paddingBottom, backgroundColor }]}>
      {isPlacing ? (
        <Spinner size={20} color="quickDudIcon" />
      ) : (
        <AppIcon
          name="warning"
          size={20}
          color="quickDudIcon"
          testID="QuickDudWidget_AppIcons.wavy_warning"
        />
      )}
      <AppText
        size="small"
        color="betslipBarText"
        // The text says that a tap costs money, so it must not be cut off: some languages need two
        // lines.
        numberOfLines={2}
        maxFontSizeMultiplier={1.2}
        style={styles.text}
        testID={`QuickDudWidget_${text}`}
      >
        {text}
      </AppText>
      <AppText
        size="small"
        weight={600}
        color="betslipBarText"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        testID={`QuickDudWidget_dudAmount_${amount}`}
      >
        {leftToRight(amount)}
      </AppText>
      <View style={styles.buttons}>
        <BarButton icon="pencil" name="EDIT" onTap={() => quick.editQuickDud()} />
        <BarButton
          icon="close"
          name="STOP"
          onTap={() => ask(() => quick.setQuickDudEnabled(false))}
        />
      </View>
    </View>
  );
}

interface ButtonProps {
  readonly icon: IconName;
  /**
   * The last part of a key under `COUPON.QUICK_DUD2`, not a text to show: "EDIT" becomes
   * `COUPON.QUICK_DUD2.EDIT`.
   */
  readonly name: string;
  readonly onTap: () => void;
}

/**
 * Endings of the test IDs, which differ from the icon names: "pencil" gives
 * `QuickDudWidget_AppIcons.edit`. An icon without an entry would end in "undefined", so a new
 * button needs one here.
 */
const testNames: Partial<Record<IconName, string>> = { pencil: "edit", close: "cancel_v2" };

const BarButton = ({ icon, name, onTap }: ButtonProps) => (
  <CustomTapArea
    label={translate(`COUPON.QUICK_DUD2.${name}`)}
    onTap={onTap}
    style={styles.button}
    testID={`QuickDudWidget_AppIcons.${testNames[icon]}`}
  >
    <AppIcon name={icon} size={20} color="quickDudIcon" />
  </CustomTapArea>
);

const textOf = (name: string) => translate(`BETSLIP_BOTTOM_BAR.DISABLE_ALERT.${name}`);

/**
 * `stop` runs from the destructive button alone. The cancel button has no handler, so quick bet
 * stays on.
 */
const ask = (stop: () => void) =>
  showAlert(textOf("TITLE"), {
    subtitle: textOf("SUB_TITLE"),
    primaryAction: { label: textOf("CONFIRM_BUTTON"), style: "destructive", onPressed: stop },
    lastAction: { label: textOf("CANCEL_BUTTON"), style: "cancel" },
  });

/**
 * The end padding is small because a button of 44 around an icon of 20 already leaves 12 on each
 * side: 4 + 12 equals the 16 at the start.
 */
const styles = StyleSheet.create({
  bar: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingStart: 16,
    paddingEnd: 4,
    borderTopStartRadius: 10,
    borderTopEndRadius: 10,
  },
  text: { flex: 1 },
  buttons: { flexDirection: "row" },
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
