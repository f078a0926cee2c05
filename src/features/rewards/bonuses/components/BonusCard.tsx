/*
 * Shows a bonus as a card in a list, with its status, progress and expiry. `bonusCardItem` decides
 * which buttons appear, and `useWagering` supplies the progress, if there is any. The card is
 * memoised, so it renders again when its props change or when a hook it uses reports something
 * new.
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
import {
  BonusDepositButton,
  CancelBonusButton,
  ClaimBonusButton,
  FreeDudCashOutButton,
} from "./bonusActions";
import { CasinoWageringBar } from "./CasinoWageringBar";
import { ExpirationText } from "./ExpirationText";
import { useWagering } from "./useWagering";

interface Props {
  /**
   * Compared by identity: an equal copy re-renders the card.
   */
  readonly bonus: Bonus;
  /**
   * Should be a constant object for the same reason. The buttons and the tap area get it too.
   */
  readonly seen: BonusPlace;
}

/** One of the player's bonuses, with the buttons for the next step. A tap opens its details. */
export const BonusCard = memo(function BonusCard({ bonus, seen }: Props) {
  const { id, name, amount, isOver } = bonus;
  const { divider: borderColor } = useAppTheme();
  const wagering = useWagering(bonus);
  // For example, a claimed casino bonus that waits for a deposit and isn't over gets the cancel
  // and deposit buttons, but a free bet in that state gets neither.
  const can = bonusCardItem(bonus);
  // The tap area comes first and so lies behind the texts. These let taps through, except where a
  // child such as the cancel button takes them. An id of 0 means that there's no number to show.
  return (
    <View style={[styles.card, { borderColor }]}>
      <BonusTapArea bonus={bonus} seen={seen} highlight="surface" />
      <View style={styles.texts}>
        <View style={styles.untouched}>
          <BonusNameRow name={name} worth={formatMoney(amount)} isOver={isOver} />
        </View>
        <BonusStatusRow bonus={bonus} details={wagering}>
          {can.canCancel && <CancelBonusButton bonus={bonus} seen={seen} />}
        </BonusStatusRow>
        {wagering && (
          <View style={[styles.untouched, styles.progress]}>
            <CasinoWageringBar details={wagering} />
          </View>
        )}
        <View style={styles.line}>
          <ExpirationText bonus={bonus} />
          {id !== 0 && <BonusNumber id={id} />}
        </View>
      </View>
      <BonusButtons>
        {can.canClaim && <ClaimBonusButton bonus={bonus} seen={seen} style="outline" />}
        {can.needsDeposit && <BonusDepositButton style="outlineGreen" />}
        {can.canCashOut && <FreeDudCashOutButton bonus={bonus} seen={seen} />}
      </BonusButtons>
    </View>
  );
});

/**
 * The 16 is the sum of the card's padding of 8 and another 8 from `texts`, so a change to the card
 * moves both.
 */
const styles = StyleSheet.create({
  // Buttons are inset by 8, texts by 16.
  card: { gap: 8, paddingHorizontal: 8, paddingVertical: 12, borderBottomWidth: 1 },
  texts: { gap: 4, paddingHorizontal: 8, pointerEvents: "box-none" },
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
    pointerEvents: "box-none",
  },
  progress: { paddingVertical: 4 },
  // Lets taps through to the `BonusTapArea` behind.
  untouched: { pointerEvents: "none" },
});
