import { useCallback, useState } from "react";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";
import { dudTypes } from "../../cards/dudTypes";
import { stakeFieldHint } from "../../cards/stakeFieldHint";
import { isSwitchOn } from "../../cards/switchers";
import { selectionTitle } from "../selectionTexts";
import { DuplicateStakeButton } from "./DuplicateStakeButton";
import { MaxButtonWidget } from "./MaxButtonWidget";
import { StakeField } from "./StakeField";
import { isStakeUnfinished, translateProblem } from "./stakeErrors";

/** What the player stakes on a card. */
export function CardStakeField({ card }: { readonly card: DudCard }) {
  const { cards, placement } = useController(BetslipController);
  const isLoadingMax = useNotifier(placement, () => placement.isLoadingMax(card.id));
  const [isTyping, setTyping] = useState(false);
  const { id, stake, stakeProblem, betCount } = card;
  const enter = useCallback((text: string) => cards.setCardStake(id, text), [cards, id]);
  const error = isTyping && isStakeUnfinished(card) ? undefined : stakeProblem;
  return (
    <StakeField
      label={translate("COUPON.STAKE_FIELD", { name: nameOf(card) })}
      hint={translateProblem(stakeFieldHint(card))}
      value={stake}
      onChanged={enter}
      isValid={!error}
      errorText={error && translateProblem(error)}
      multiplier={betCount}
      timesPaid={betCount * (isSwitchOn(card, "eachWaySwitcher") ? 2 : 1)}
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
      buttons={
        <>
          <MaxButtonWidget
            card={card}
            isLoading={isLoadingMax}
            onTap={() => placement.loadMaxStake(id)}
          />
          <DuplicateStakeButton card={card} />
        </>
      }
    />
  );
}

/** For screen readers, which go from field to field. */
function nameOf({ type, minSize, selections: [first] }: DudCard): string {
  if (type === "single" && first) return selectionTitle(first);
  return translate(dudTypes[type].title, { size: `${minSize}` });
}
