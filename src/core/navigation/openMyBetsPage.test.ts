/*
 * Checks that `openMyBetsPage` calls the registered way back without opening a page, and that it
 * opens `MyBetsPage` once the disposer has removed that way.
 */
import { expect, test, vi } from "vitest";
import { watchPages } from "~tests/watchPages";
import { openMyBetsPage, registerMyBetsView } from "./openMyBetsPage";

test("the player's bets open where they are shown already, else on a new page", () => {
  const { opened } = watchPages();
  const goBack = vi.fn();
  const dispose = registerMyBetsView(goBack);
  openMyBetsPage();
  expect([goBack.mock.calls.length, opened.length]).toEqual([1, 0]);
  dispose();
  openMyBetsPage();
  expect(opened).toMatchObject([{ name: "MyBetsPage" }]);
});
