/*
 * Offers the possible sizes of a system in a sheet and writes the picked one to the slip's cards,
 * leaving the card as it is when nothing is picked.
 */
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import type { BetslipCards } from "../../cards/BetslipCards";
import type { DudCard } from "../../cards/DudCard";
import { describeSystem } from "./describeSystem";

const min = 2;

/** Asks how many outcomes of a system have to win at least. */
export async function openSystemChooser(cards: BetslipCards, { id, minSize, selections }: DudCard) {
  const count = selections.length;
  // Runs from 2 to one less than the number of outcomes: four outcomes give [2, 3]. With two or
  // fewer the list is empty.
  const sizes = Array.from({ length: count - min }, (_, index) => min + index);
  const chosen = await openSheet("SelectPage", {
    title: translate("COUPON.CHOOSE_STAKE_SYSTEM"),
    options: sizes.map((size) => describeSystem(size, count)),
    selected: sizes.indexOf(minSize),
    confirmText: translate("COUPON.CHOOSE_STAKE_SYSTEM_CONFIRM"),
  });
  // The sheet answers with a position in `options`, so `options` and `sizes` must keep the same
  // order.
  const size = chosen === undefined ? undefined : sizes[chosen];
  if (size !== undefined) cards.setSystemSize(id, size);
}
