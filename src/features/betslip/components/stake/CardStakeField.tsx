import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { DudInputFieldWidget } from "@/ui_kit/DudInputFieldWidget";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";
import { selectionTitle } from "../selectionTexts";

/** What the player stakes on a card. */
export function CardStakeField({ card }: { readonly card: DudCard }) {
  const { cards } = useController(BetslipController);
  const { id, stake, stakeProblem, selections } = card;
  return (
    <DudInputFieldWidget
      kind="dudAmountInput"
      label={translate("COUPON.STAKE_FIELD", {
        name: selections.map(selectionTitle).join(", "),
      })}
      hint={translate("DUD_INPUT_FIELD.HINT", { min_amount: formatAmount(minStakeForCurrency()) })}
      value={stake}
      onChanged={(text) => cards.setCardStake(id, text)}
      isValid={stake !== "" && !stakeProblem}
      errorText={stakeProblem && translate(stakeProblem.key, stakeProblem.arguments)}
    />
  );
}
