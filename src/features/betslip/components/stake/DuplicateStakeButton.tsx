/*
 * Renders a button that copies one card's stake to the others through the slip's cards, and hides
 * itself while there are no others.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { BetslipController } from "../../BetslipController";

/** Stakes on every single outcome what is staked on this one; there must be others. */
export function DuplicateStakeButton({ cardId }: { readonly cardId: string }) {
  const { cards } = useController(BetslipController);
  // Reduced to a boolean, so that a change from two cards to three, or a new price, gives the same
  // value as before.
  const hasOthers = useNotifier(cards, ({ list }) => list.length > 1);
  const { greyButtonFill: backgroundColor } = useAppTheme();
  // Must stay below the hooks: the number of cards can change while the button is mounted, and
  // React needs the same hooks each time.
  if (!hasOthers) return null;
  return (
    <CustomTapArea
      label={translate("COUPON.DUPLICATE_STAKE")}
      hitSlop={2}
      onTap={() => cards.duplicateStake(cardId)}
      style={[styles.button, { backgroundColor }]}
    >
      <AppIcon name="copy" size={20} color="greyButtonText" />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 5,
  },
});
