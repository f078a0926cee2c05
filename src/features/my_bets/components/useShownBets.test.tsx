/*
 * Mounts a page that does nothing but use the hook, and checks which commands follow an accepted
 * bet, first while mounted and then after unmounting.
 */
import { act } from "@testing-library/react";
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { openMyBets } from "~tests/openMyBets";
import { renderWith } from "~tests/renderWith";
import { useShownBets } from "./useShownBets";

test("the list reloads if a bet is accepted while the page is open", () => {
  const backend = new FakeBackend();
  const myBets = openMyBets(backend);
  const Page = () => {
    useShownBets();
    return null;
  };
  const { unmount } = renderWith([myBets], <Page />);
  const acceptBet = () => {
    // Discards what was sent earlier, such as while mounting, so that only the reaction to the
    // accepted bet is returned.
    backend.takeSent();
    act(() => backend.answer("CREATE_BETS", { Data: [{ dud_id: 1 }] }));
    return backend.takeSent().map(({ command }) => command);
  };
  expect(acceptBet()).toEqual(["dud_history"]);
  unmount();
  expect(acceptBet()).toEqual([]);
  myBets.dispose();
});
