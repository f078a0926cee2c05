/*
 * Connects a card of the slip to the general stake field: it derives the texts, limits and
 * multipliers from the card, and sends what is typed back to the slip's cards under the card's id.
 * The work is split in layers, so that frequent changes stop early. The outer component renders
 * with each new card, the memoised entry only when a derived value differs, and the buttons only
 * when their card, its type or the loading state does.
 */
import { type ComponentProps, memo, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { dudTypes } from "@/core/bets/dudTypes";
import { translate } from "@/core/localization/translate";
import { currentCurrency } from "@/core/session/currentCurrency";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";
import { isSwitchOn } from "../../cards/switchers";
import { findChosenBonus } from "../../cards/validateStake";
import { spokenTitle } from "../selectionTexts";
import { MaxButtonWidget } from "./MaxButtonWidget";
import { StakeField } from "./StakeField";
import { describeStake } from "./stakeErrors";

export function CardStakeField({ card }: { readonly card: DudCard }) {
  const purse = useController(BetslipController, ({ context }) => findChosenBonus(context, card));
  // `multiplier` is the number of bets and `timesPaid` how often the stake is paid: three
  // combinations each way give 3 and 6. The entry's `memo` compares props one by one, so a value
  // created anew in each render would defeat it.
  return (
    <View testID={`amount_${card.id}`}>
      <StakeEntry
        // Remounts when the currency changes, as on a guest's login, since the field shows the
        // currency's sign.
        key={currentCurrency()}
        cardId={card.id}
        type={card.type}
        label={translate("COUPON.STAKE_FIELD", { name: nameOf(card) })}
        {...describeStake(card)}
        multiplier={card.betCount}
        timesPaid={card.betCount * (isSwitchOn(card, "eachWaySwitcher") ? 2 : 1)}
        purse={purse}
      />
    </View>
  );
}

/**
 * `onChanged` and `buttons` are left out because `StakeEntry` makes them itself; all other props
 * pass through it untouched.
 */
interface Props extends Omit<ComponentProps<typeof StakeField>, "onChanged" | "buttons"> {
  readonly cardId: string;
  readonly type: DudCard["type"];
}

/** Memoised: price changes don't re-render it. */
const StakeEntry = memo(function StakeEntry({ cardId, type, ...field }: Props) {
  const { cards } = useController(BetslipController);
  // Keeps the same function between renders, so that typing doesn't hand the field a new callback
  // each time.
  const enter = useCallback((text: string) => cards.setCardStake(cardId, text), [cards, cardId]);
  return (
    <StakeField
      {...field}
      onChanged={enter}
      buttons={<StakeButtons cardId={cardId} type={type} />}
    />
  );
});

/**
 * Takes just the id and the type instead of the card, so a new stake doesn't render the buttons
 * again.
 */
const StakeButtons = memo(function StakeButtons({ cardId, type }: Pick<Props, "cardId" | "type">) {
  const { placement } = useController(BetslipController);
  // Asks for this card only, so loading the maximum of one card shows no progress on the others.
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

/** The field's name for screen readers, which read it without the rest of the card. */
function nameOf({ type, minSize, selections: [first] }: DudCard): string {
  // A single without an outcome falls through to the general title of its type, where `minSize`
  // fills the size of a system.
  if (type === "single" && first) return spokenTitle(first);
  return translate(dudTypes[type].title, { size: `${minSize}` });
}

/** Copies this single's stake to all others. */
function DuplicateStakeButton({ cardId }: { readonly cardId: string }) {
  const { cards } = useController(BetslipController);
  const hasOthers = useNotifier(cards, ({ list }) => list.length > 1);
  const { greyButtonFill: backgroundColor } = useAppTheme();
  // Comes after the hooks, whose number must not depend on how many cards there are.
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
