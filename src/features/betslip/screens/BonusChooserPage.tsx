/*
 * Lets the player pick one bonus of one kind for one card and hands its id back through `close`.
 * The choice is kept in local state until the confirm button is tapped, and the card itself isn't
 * changed here. The offered bonuses are derived from the cards, while their names come from the
 * bonuses that the rewards controller holds, matched by id.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { showToast } from "@/core/feedback/showToast";
import { cleanText, translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BonusesController } from "@/features/rewards/BonusesController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { BetslipController } from "../BetslipController";
import type { BonusItem } from "../cards/bonusItems";
import { chosenBonusItem } from "../cards/switchers";
import { bonusEnd, bonusSize } from "../components/stake/bonusTexts";
import { findOfferedBonuses } from "../components/stake/chooseBonus";
import { translateProblem } from "../components/stake/stakeErrors";

/**
 * Keyed by the switcher type, so a new kind of bonus doesn't compile until it has a title.
 */
const titles: Record<BonusItem["switcher"], string> = {
  freeDudSwitcher: "COUPON.CHOOSE_STAKE_FREEBET",
  profitBoosterSwitcher: "COUPON.CHOOSE_STAKE_PROFIT_BOOST",
};

/** Bonuses without a name show their size instead. */
const namesOf = (item: BonusItem, name = "") =>
  name === "" ? { title: bonusSize(item) } : { title: cleanText(name), value: bonusSize(item) };

/**
 * Dropping the empty parts before joining keeps a bonus without a limit from ending in a blank
 * line.
 */
const conditionsOf = (item: BonusItem) =>
  [bonusEnd(item), item.limitText && translateProblem(item.limitText)].filter(Boolean).join("\n");

/** The player's free bets or boosts for a card. One that another card uses can't be chosen. */
export function BonusChooserPage({ arguments: use, close }: PageProps<"BonusChooserPage">) {
  const { cardId, switcher } = use;
  const { cards } = useController(BetslipController);
  const held = useController(BonusesController, ({ sportBonuses }) => sportBonuses.value);
  const offered = useNotifier(cards, () => findOfferedBonuses(cards, cardId, switcher));
  // Runs on the first render only. A card that currently uses the other kind of bonus starts
  // without a choice.
  const [chosenId, setChosenId] = useState(() => {
    const card = cards.find(cardId);
    const current = card && chosenBonusItem(card);
    return current?.switcher === switcher ? current.id : undefined;
  });

  const choose = ({ id }: BonusItem) => {
    // The card's own bonus is skipped, so tapping it again is allowed. If card 2 uses free bet 7,
    // choosing 7 for card 1 is refused, but a boost with id 7 on card 2 wouldn't count.
    const isTaken = cards.list.some((card) => {
      const used = chosenBonusItem(card);
      return card.id !== cardId && used?.switcher === switcher && used.id === id;
    });
    // A refused tap leaves the earlier choice in place.
    if (isTaken) showToast(translate("COUPON.BONUS_ALREADY_SELECTED_ERROR"), { type: "error" });
    else setChosenId(id);
  };

  // Confirming needs a chosen id that is still in `offered`, so the button turns off if the chosen
  // bonus drops out of the list.
  return (
    <>
      <PageHeader title={translate(titles[switcher])} />
      <ScrollView>
        <View role="radiogroup">
          {offered.map((item) => (
            <ChoiceRow
              key={item.id}
              {...namesOf(item, held.find(({ id }) => id === item.id)?.name)}
              text={conditionsOf(item)}
              isChosen={item.id === chosenId}
              onChoose={() => choose(item)}
            />
          ))}
        </View>
      </ScrollView>
      <PageFooter>
        <CustomButton
          style="primary"
          text={translate("COUPON.CONFIRM_BUTTON")}
          isEnabled={offered.some(({ id }) => id === chosenId)}
          onTap={() => close(chosenId)}
        />
      </PageFooter>
    </>
  );
}
