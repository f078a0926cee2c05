/*
 * Shows the booking number of the current bets and lets the player share it, copy it or read what
 * it's for. Number and state come from the slip's booking code, and the row renders again when
 * either changes. While the number is out of date, it stays visible, but sharing and copying are
 * off.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { copyText } from "@/core/platform/copyText";
import { shareText } from "@/core/platform/shareText";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../../BetslipController";

/** The number under which others find these bets, with a button to share it. */
export function BookingCodeRow() {
  const { code } = useController(BetslipController).booking;
  const bookingId = useNotifier(code, ({ bookingId }) => bookingId);
  // False while a new number is being loaded: the old one still leads to the former bets, so it's greyed
  // out.
  const isCurrent = useNotifier(code, ({ isCurrent }) => isCurrent);
  const { divider: borderColor } = useAppTheme();
  // 0 stands for no number, and the row is left out. The return comes after all hooks, since React
  // needs them to run in the same order on each render.
  if (bookingId === 0) return null;
  const number = String(bookingId);
  const copy = async () => {
    // The message waits for the copying, so it doesn't appear if that fails.
    await copyText(number);
    showToast(translate("DUD_BOOKING.COPIED"), { type: "success" });
  };
  return (
    <View style={[styles.row, { borderColor }]}>
      <AppText weight={600} numberOfLines={2} style={styles.name}>
        {translate("COUPON.DUD_BOOKING.CREATE_DUD_BOOK_ID")}
      </AppText>
      <AppText size="small" color={isCurrent ? "textPrimary" : "disabledText"}>
        {number}
      </AppText>
      <View style={[styles.buttons, !isCurrent && styles.faded]}>
        <RowButton
          icon="share"
          name="SHARE"
          isEnabled={isCurrent}
          onTap={() => shareText(number)}
        />
        <RowButton icon="copy" name="COPY" isEnabled={isCurrent} onTap={copy} />
      </View>
      <RowButton
        icon="info"
        name="TITLE"
        onTap={() =>
          showAlert(translate("DUD_BOOKING.TITLE"), {
            subtitle: translate("DUD_BOOKING.SUBTITLE"),
          })
        }
        style={styles.end}
      />
    </View>
  );
}

/**
 * `name` is the last part of a translation key, not a text: "COPY" becomes the label
 * `DUD_BOOKING.COPY`. A new button therefore needs a translation under that prefix.
 */
interface ButtonProps {
  readonly icon: IconName;
  readonly name: string;
  readonly isEnabled?: boolean;
  readonly onTap: () => void;
  readonly style?: ViewStyle;
}

/**
 * Enabled unless told otherwise, which is why the info button works even while the number is being
 * replaced.
 */
const RowButton = ({ icon, name, isEnabled = true, onTap, style }: ButtonProps) => (
  <CustomTapArea
    label={translate(`DUD_BOOKING.${name}`)}
    hitSlop={10}
    isEnabled={isEnabled}
    onTap={onTap}
    style={style}
  >
    <AppIcon name={icon} size={20} color="iconSecondary" />
  </CustomTapArea>
);

/**
 * The gap of 20 between share and copy is twice the `hitSlop` of 10, so their enlarged tap areas
 * meet without overlapping. The automatic start margin pushes the info button to the far end of
 * the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignContent: "center",
    alignItems: "center",
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  name: { flexShrink: 1 },
  buttons: { flexDirection: "row", gap: 20, paddingStart: 4 },
  faded: { opacity: 0.3 },
  end: { marginStart: "auto" },
});
