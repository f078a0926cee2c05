/*
 * Offers the sport and casino balances as radio rows with their amounts, for a deposit or a
 * withdrawal. The parent holds the choice and gets each new one through `onChoose`. Whether there
 * is a choice at all depends on the direction and on the balance in the profile.
 */
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { hasCasinoBalance } from "../payments/hasCasinoBalance";
import type { PaymentDirection } from "../payments/PaymentSystemModel";
import { usePaymentBalance } from "./usePaymentBalance";

interface Props {
  readonly direction: PaymentDirection;
  readonly current: BalanceKind;
  readonly onChoose: (kind: BalanceKind) => void;
}

/**
 * The keys match the values of `direction` and of the balance kinds, so `texts.withdrawal.casino`
 * is found without any condition.
 */
const texts = {
  deposit: {
    title: "WALLET.DEPOSIT.SELECT_TYPE",
    sport: "WALLET.DEPOSIT.TYPE_SPORTS",
    casino: "WALLET.DEPOSIT.TYPE_CASINO",
  },
  withdrawal: {
    title: "WALLET.WITHDRAWAL_REQUEST.SELECT_TYPE",
    sport: "WALLET.WITHDRAWAL_REQUEST.TYPE_SPORTS",
    casino: "WALLET.WITHDRAWAL_REQUEST.TYPE_CASINO",
  },
};

/**
 * Chooses the balance to deposit to or to withdraw from. Renders nothing for brands with a single
 * balance, which are most.
 */
export function BalanceKindChooser({ direction, current, onChoose }: Props) {
  // Both amounts are read on each render, even if nothing is shown, because hooks mustn't come
  // after the early return below.
  const amounts = { sport: usePaymentBalance("sport"), casino: usePaymentBalance("casino") };
  const isOffered = useController(UserSessionController, ({ profile }) =>
    hasCasinoBalance(direction, profile.balance),
  );
  // Players who have just emptied the casino's balance must be able to choose the other one.
  if (!isOffered && current === "sport") return null;
  return (
    <View role="radiogroup">
      <SectionHeader title={translate(texts[direction].title)} />
      {(["sport", "casino"] as const).map((kind) => (
        <ChoiceRow
          key={kind}
          title={translate(texts[direction][kind])}
          value={amounts[kind]}
          isChosen={kind === current}
          onChoose={() => onChoose(kind)}
        />
      ))}
    </View>
  );
}
