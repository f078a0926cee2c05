/*
 * Floats a round button with a badge over the page and opens the betslip page on a tap. The count
 * of picked offers comes from InvestBookController and decides whether anything is drawn at all.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { CustomBadge } from "@/ui_kit/messages/CustomBadge";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { InvestBookController } from "../InvestBookController";

interface Props {
  /** The height of a bar at the bottom of the page, above which the button floats. */
  readonly above?: number;
}

/** A floating button that opens the picked offers. */
export function InvestBookBetslipButton({ above = 0 }: Props) {
  const count = useController(InvestBookController, ({ betslip }) => betslip.length);
  const { accent: backgroundColor } = useAppTheme();
  // Reading the context directly allows for a missing provider, which then counts as an inset of
  // 0; useSafeAreaInsets would throw.
  const insets = useContext(SafeAreaInsetsContext);
  // Has to come after the hooks, as React needs the same ones to run on every render.
  if (count === 0) return null;
  // Above a bar of 60 and with an inset of 34, the button sits 16 + 60 + 34 = 110 from the bottom.
  return (
    <View style={[styles.place, { bottom: 16 + above + (insets?.bottom ?? 0) }]}>
      <CustomTapArea
        label={`${translate("COUPON.CHAPTERS.BETSLIP")} ${count}`}
        allowsRapidTaps={false}
        onTap={() => openPage("InvestBookBetslipPage")}
        style={[styles.disc, { backgroundColor }]}
      >
        <AppIcon name="receipt" color="onAccent" />
      </CustomTapArea>
      <View style={styles.badge}>
        <CustomBadge count={count} isSmall border="pageBackground" />
      </View>
    </View>
  );
}

/**
 * The badge ignores touches, so a tap on it where it overlaps the disc still reaches the button.
 */
const styles = StyleSheet.create({
  place: { position: "absolute", end: 16 },
  disc: { width: 56, height: 56, alignItems: "center", justifyContent: "center", borderRadius: 28 },
  badge: { position: "absolute", top: -4, end: -4, pointerEvents: "none" },
});
