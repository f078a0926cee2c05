/*
 * Checks the choice of a free bet with two bets in the slip that are offered the same two. The
 * bonus page is rendered as a sheet, and its `close` callback shows what was chosen.
 */
import { fireEvent, screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { expect, test, vi } from "vitest";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { selectionOf } from "~tests/selectionOf";
import type { BonusItem } from "../cards/bonusItems";
import { BonusChooserPage } from "./BonusChooserPage";

/**
 * The amount equals the id, so the free bet with id 10 can be found on the page by its text
 * "10.00".
 */
const freeBet = (id: number): BonusItem => ({
  id,
  switcher: "freeDudSwitcher",
  amount: new Decimal(id),
  maxPayout: new Decimal(0),
  expirationDate: 1_780_000_000,
  dudTypes: [],
});

test("a free bet serves one bet of the slip; the chosen one is known when the choice opens again", () => {
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const bonuses = createBonuses(backend);
  bonuses.sportBonuses.load();
  // Names only the bonus with id 5, which is why the test looks for that one as "Derby".
  backend.answer("GET_SPORT_BOOKS", { bonuses: [{ id: 5, bonus_type: 6, name: "Derby" }] });
  for (const eventId of [1, 2]) betslip.picks.add(selectionOf(eventId, { gameId: 1 }));
  const [first, second] = betslip.cards.list.map(({ id }) => id) as [string, string];
  for (const id of [first, second]) betslip.cards.offerBonuses(id, [freeBet(5), freeBet(10)]);
  // From here on free bet 5 belongs to the first bet, and the second must not get it.
  betslip.cards.chooseBonus(first, freeBet(5));

  const close = vi.fn();
  const open = (cardId: string) =>
    renderWith(
      [betslip, bonuses],
      <PageFrameProvider value={{ kind: "sheet", close }}>
        <BonusChooserPage
          name="BonusChooserPage"
          arguments={{ cardId, switcher: "freeDudSwitcher" }}
          close={close}
        />
      </PageFrameProvider>,
    );
  const confirm = () => fireEvent.click(screen.getByText("COUPON.CONFIRM_BUTTON"));
  const view = open(second);
  fireEvent.click(screen.getByText("Derby"));
  confirm();
  // The refused choice leaves the page open, so the player can pick another one.
  expect(close).not.toHaveBeenCalled();
  expect(toastQueue.toasts).toMatchObject([{ message: "COUPON.BONUS_ALREADY_SELECTED_ERROR" }]);
  fireEvent.click(screen.getByText(/^10\.00/));
  confirm();
  expect(close).toHaveBeenLastCalledWith(10);
  // Otherwise both pages would be on the screen, and `getByText` throws when it finds two confirm
  // buttons.
  view.unmount();

  open(first);
  // Nothing is tapped before, so the 5 can only come from the choice made earlier for this card.
  confirm();
  expect(close).toHaveBeenLastCalledWith(5);
  bonuses.dispose();
  betslip.dispose();
});
