import { openSheet } from "@/core/navigation/openPage";
import type { BetslipCards } from "../../cards/BetslipCards";
import type { BonusItem } from "../../cards/bonusItems";
import { findSwitcherState } from "../../cards/switchers";

const none: readonly BonusItem[] = [];

/** The bonuses that the backend allows for the card. */
export function findOfferedBonuses(
  cards: BetslipCards,
  cardId: string,
  switcher: BonusItem["switcher"],
): readonly BonusItem[] {
  const card = cards.find(cardId);
  return (card && findSwitcherState(card, switcher)?.child?.selections) ?? none;
}

/** Lets the player choose a free bet or a boost. Resolves with `undefined` if they go back. */
export async function chooseBonus(
  cards: BetslipCards,
  cardId: string,
  switcher: BonusItem["switcher"],
): Promise<BonusItem | undefined> {
  const bonusId = await openSheet("BonusChooserPage", { cardId, switcher });
  return findOfferedBonuses(cards, cardId, switcher).find(({ id }) => id === bonusId);
}
