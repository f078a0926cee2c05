/*
 * Draws one bonus as a card whose background is a tap area that opens the details. The banner,
 * texts and buttons are laid over it, and those without an action of their own let taps through.
 * The state of the bonus decides which buttons appear, and `seen` goes along with the taps and
 * orders.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { formatMoney } from "@/core/formats/formatMoney";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { Bonus } from "../Bonus";
import { bonusCardItem } from "../BonusCardItem";
import type { BonusPlace } from "../bonusEvents";
import { BonusButtons } from "./BonusButtons";
import { BonusNameRow } from "./BonusNameRow";
import { BonusNumber } from "./BonusNumber";
import { BonusStatusRow } from "./BonusStatusRow";
import { BonusTapArea } from "./BonusTapArea";
import { CancelBonusButton, ClaimBonusButton, FreeDudCashOutButton } from "./bonusActions";
import { DepositBonusBanner } from "./DepositBonusBanner";
import { ExpirationText } from "./ExpirationText";

interface Props {
  readonly bonus: Bonus;
  /**
   * Its `place` also picks the banner, so it must be the product of the bonus. `memo` compares it
   * by identity: a new object on each render would draw the card again each time.
   */
  readonly seen: BonusPlace;
}

/** A bonus on the deposit page. It has no button for a deposit, since the player is already there. */
export const CompactBonusCard = memo(function CompactBonusCard({ bonus, seen }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  // The status row gets no wagering details, so a card here never reads as played out.
  const { canClaim, canCashOut, canCancel } = bonusCardItem(bonus);
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <BonusTapArea bonus={bonus} seen={seen} highlight="surfaceVariant" />
      <View style={styles.untouched}>
        <DepositBonusBanner product={seen.place} />
      </View>
      <View style={styles.texts}>
        <View style={styles.untouched}>
          <BonusNameRow isPlain name={bonus.name} worth={formatMoney(bonus.amount)} />
        </View>
        <BonusStatusRow bonus={bonus}>
          {canCancel && <CancelBonusButton bonus={bonus} seen={seen} />}
        </BonusStatusRow>
        <View style={styles.line}>
          <ExpirationText bonus={bonus} />
          {bonus.id !== 0 && <BonusNumber id={bonus.id} />}
        </View>
      </View>
      <View style={styles.buttons}>
        <BonusButtons>
          {canClaim && <ClaimBonusButton bonus={bonus} seen={seen} style="outline" />}
          {canCashOut && <FreeDudCashOutButton bonus={bonus} seen={seen} />}
        </BonusButtons>
      </View>
    </View>
  );
});

/**
 * `box-none` lets taps through a container but leaves its children tappable, as the cancel button
 * and the number need. `none` shuts out the children as well.
 */
const styles = StyleSheet.create({
  // All cards in a row are as high as the highest one.
  card: { flexGrow: 1, borderRadius: 5, overflow: "hidden" },
  texts: { flexGrow: 1, gap: 4, padding: 8, pointerEvents: "box-none" },
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
    pointerEvents: "box-none",
  },
  buttons: { paddingHorizontal: 8, paddingBottom: 8 },
  // Lets taps through to the `BonusTapArea` behind.
  untouched: { pointerEvents: "none" },
});
