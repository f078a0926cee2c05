/*
 * Counts renders of a list and its cards to guard the way the list is split: the list follows only
 * the IDs, and each card looks up its own bet. New offers leave the IDs alone, so only the
 * affected cards may render again.
 */
import { act } from "@testing-library/react";
import { expect, test } from "vitest";
import { useController } from "@/core/state/useController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { openMyBets } from "~tests/openMyBets";
import { placedBet } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import { MyBetsController } from "../MyBetsController";
import { useDud } from "./useDud";

test("with 500 bets on the page, ten new offers re-render ten cards", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const myBets = openMyBets(backend, player);
  const draws = { list: 0, cards: 0 };
  function List() {
    draws.list += 1;
    return useController(MyBetsController, ({ betIds }) => betIds).map((id) => (
      <Card key={id} dudId={id} />
    ));
  }
  function Card({ dudId }: { readonly dudId: number }) {
    draws.cards += 1;
    return useDud(dudId)?.cashOut?.toFixed(2);
  }
  const { container } = renderWith([myBets], <List />);
  const bets = Array.from({ length: 500 }, (_, id) => placedBet(id + 1));
  act(() => {
    myBets.reload();
    backend.answer("GET_DUD_HISTORY", { details: { bets } });
  });
  // A copy, because the counters go on changing in place.
  const before = { ...draws };
  expect(before.cards).toBe(500);
  // Offers for bets 1 to 10; the other 490 get none.
  const offers = bets.slice(0, 10).map(({ id }) => [id, { amount: 5 }]);
  act(() => player.update({ cashOuts: Object.fromEntries(offers) }));
  expect(draws).toEqual({ list: before.list, cards: before.cards + 10 });
  // Cards without an offer render no text, so the page consists of the ten amounts.
  expect(container.textContent).toBe("5.00".repeat(10));
  myBets.dispose();
});
