/*
 * Renders the warning for cards that went through the real validation, and checks that the hint
 * about removing a row appears only where removing one would help.
 */
import { render, screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { selectionOf } from "~tests/selectionOf";
import { emptyContext } from "../../BetslipContext";
import { createCard, type DudCard } from "../../cards/DudCard";
import { validateDudCard } from "../../cards/validateDudCard";
import { SelectionsProblem } from "./SelectionsProblem";

/**
 * Two outcomes of the same game that are marked as conflicting, so `canCombine` rejects them.
 */
const conflict = [1, 2].map((id) => selectionOf(id, { gameId: 1, hasConflict: true }));
const edited = { dudId: 7, cashOutAmount: new Decimal(5), eventIds: [3] };

// The two flags are `isInSlip` and whether the hint is expected. In the last row the outcomes
// themselves can be combined, so swiping one aside wouldn't solve the problem and the hint stays
// away.
test.each<[string, Partial<DudCard>, boolean, boolean]>([
  ["in the slip", { selections: conflict }, true, true],
  ["elsewhere, where no row can be swiped", { selections: conflict }, false, false],
  [
    "with a price of the bet builder, which can't replace a placed bet",
    { matchOdds: new Map([[1, new Decimal(3)]]), edited },
    true,
    false,
  ],
])("outcomes that can't be combined, %s", (_, fields, isInSlip, helpsToRemove) => {
  const bet = createCard("multiple", [selectionOf(3), selectionOf(4)]);
  const card = validateDudCard(emptyContext, { ...bet, ...fields });
  render(<SelectionsProblem card={card} isInSlip={isInSlip} />);
  screen.getByText(/COUPON.OUTCOMES_CANNOT_BE_COMBINED/);
  expect(screen.queryByText(/COUPON.HOW_TO_DELETE_SELECTION/) !== null).toBe(helpsToRemove);
});
