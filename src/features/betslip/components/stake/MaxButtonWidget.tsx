/*
 * Shows a small grey button that passes a tap on to `onTap`, or nothing at all when the player is
 * logged out, the card's type isn't offered or the site has switched the button off. It computes
 * no stake; that is left to whoever supplies `onTap`.
 */
import { Keyboard, StyleSheet, View } from "react-native";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";

interface Props {
  readonly type: DudCard["type"];
  readonly onTap: () => void;
  readonly isLoading?: boolean;
}

/** Enters the highest possible stake, if the site offers this. */
export function MaxButtonWidget({ type, onTap, isLoading }: Props) {
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  // The partner's flag matters for "dudBuilder" alone. For other types `||` stops at the first
  // operand, so the flag isn't even read.
  const isOffered = type !== "dudBuilder" || partnerConfig().bbMaxDudEnabled;
  if (!isLoggedIn || !isOffered || !siteConfig().bettingOptions.maxDudButton.enabled) return null;
  return (
    <View style={styles.button}>
      <CustomButton
        testID="MaxButtonWidget_CustomButton"
        style="grey"
        text={translate("COUPON.MAX_DUD")}
        isLoading={isLoading}
        onTap={() => {
          Keyboard.dismiss();
          onTap();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ button: { width: 80 } });
