import { memo, useCallback } from "react";
import { dudTypes } from "@/core/bets/dudTypes";
import { translate } from "@/core/localization/translate";
import { currentCurrency } from "@/core/session/currentCurrency";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";
import { stakeFieldHint } from "../../cards/stakeFieldHint";
import { isSwitchOn } from "../../cards/switchers";
import { selectionTitle } from "../selectionTexts";
import { DuplicateStakeButton } from "./DuplicateStakeButton";
import { MaxButtonWidget } from "./MaxButtonWidget";
import { StakeField } from "./StakeField";
import { isStakeUnfinished, translateProblem } from "./stakeErrors";
import { useIsTyping } from "./useIsTyping";

/** What the player stakes on a card. */
export const CardStakeField = ({ card }: { readonly card: DudCard }) => (
  <StakeEntry
    // A guest who logs in may have another one: its sign stands in the field.
    key={currentCurrency()}
    cardId={card.id}
    type={card.type}
    label={translate("COUPON.STAKE_FIELD", { name: nameOf(card) })}
    hint={translateProblem(stakeFieldHint(card))}
    stake={card.stake}
    error={card.stakeProblem && translateProblem(card.stakeProblem)}
    isUnfinished={isStakeUnfinished(card)}
    betCount={card.betCount}
    timesPaid={card.betCount * (isSwitchOn(card, "eachWaySwitcher") ? 2 : 1)}
  />
);

interface Props extends Pick<DudCard, "type" | "stake" | "betCount"> {
  readonly cardId: string;
  readonly label: string;
  readonly hint: string;
  readonly error?: string;
  readonly isUnfinished: boolean;
  readonly timesPaid: number;
}

/** It isn't drawn anew while only prices move. */
const StakeEntry = memo(function StakeEntry(props: Props) {
  const { cardId, type, stake, error, isUnfinished, betCount, ...field } = props;
  const { cards } = useController(BetslipController);
  const enter = useCallback((text: string) => cards.setCardStake(cardId, text), [cards, cardId]);
  const isTyping = useIsTyping(stake);
  const shownError = isTyping && isUnfinished ? undefined : error;
  return (
    <StakeField
      {...field}
      value={stake}
      onChanged={enter}
      isValid={shownError === undefined}
      errorText={shownError}
      multiplier={betCount}
      buttons={<StakeButtons cardId={cardId} type={type} />}
    />
  );
});

const StakeButtons = memo(function StakeButtons({ cardId, type }: Pick<Props, "cardId" | "type">) {
  const { placement } = useController(BetslipController);
  const isLoadingMax = useNotifier(placement, () => placement.isLoadingMax(cardId));
  return (
    <>
      <MaxButtonWidget
        type={type}
        isLoading={isLoadingMax}
        onTap={() => placement.loadMaxStake(cardId)}
      />
      {type === "single" && <DuplicateStakeButton cardId={cardId} />}
    </>
  );
});

/** For screen readers, which go from field to field. */
function nameOf({ type, minSize, selections: [first] }: DudCard): string {
  if (type === "single" && first) {
    // There may be a draw in each of several games.
    return [selectionTitle(first), first.team1Name, first.team2Name].filter(Boolean).join(", ");
  }
  return translate(dudTypes[type].title, { size: `${minSize}` });
}
