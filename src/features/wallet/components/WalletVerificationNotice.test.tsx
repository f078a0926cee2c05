/*
 * Checks when the identity notice appears, for deposits and withdrawals, against real controllers
 * on a fake backend. The helper renders the notice once per direction, lets the backend answer and
 * returns two booleans, deposits first. All cases share the same controllers, so the helper clears
 * the restrictions before each rendering and refuses open requests after it.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IdentitySdkController } from "@/features/verification/gate/IdentitySdkController";
import { ClientRestrictionsController } from "@/features/verification/providers/ClientRestrictionsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { WalletVerificationNotice } from "./WalletVerificationNotice";

const rid = "GET_CLIENT_RESTRICTIONS";

test("whoever can't move money before a check reads so, and nobody else", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  // The getter is replaced so that each case can set the verification step without a login.
  const profile = vi.spyOn(session, "profile", "get");
  const restrictions = new ClientRestrictionsController(backend, player);
  const check = new IdentitySdkController(backend, player, vi.fn());

  /** Whether the notice is shown on the page for deposits, and on the one for withdrawals. */
  const notices = (state: number, answer: () => void, before = () => {}) =>
    (["deposit", "withdrawal"] as const).map((direction) => {
      player.load({ id: 1, active_step: 37, active_step_state: state });
      profile.mockReturnValue(player.profile);
      restrictions.restrictions.clear();
      // Runs after the clearing and before the rendering, so a case can decide which status the
      // notice finds when it mounts.
      before();
      const view = <WalletVerificationNotice key={direction} direction={direction} />;
      const { queryByRole, unmount } = renderWith([session, restrictions, check], view);
      // Before the answer there must be no button: the notice is either covered by its skeleton or
      // not there.
      expect(queryByRole("button")).toBeNull();
      act(answer);
      const isShown = queryByRole("button") !== null;
      unmount();
      // Ends what is still in flight.
      backend.refuse(rid);
      return isShown;
    });
  const tell = (CanDeposit: boolean, CanWithdraw: boolean) => () =>
    backend.answer(rid, { details: { CanDeposit, CanWithdraw } });

  expect(notices(5, tell(false, false))).toEqual([true, true]);
  expect(notices(5, tell(true, false))).toEqual([false, true]);
  expect(notices(5, tell(true, true))).toEqual([false, false]);
  // An answer without details leaves both permissions undefined. Deposits then count as closed and
  // withdrawals as open, just as after a failure.
  expect(notices(5, () => backend.answer(rid))).toEqual([true, false]);
  expect(notices(5, () => backend.refuse(rid))).toEqual([true, false]);
  // With the step in state 10 the check isn't open, so even a double ban shows nothing.
  expect(notices(10, tell(false, false))).toEqual([false, false]);
  // If the question at the login has failed, the one that the page asks decides.
  const failBefore = () => {
    // Leaves the status at "error" before the notice mounts, so it starts without a skeleton.
    restrictions.restrictions.load();
    backend.refuse(rid);
  };
  expect(notices(5, tell(true, true), failBefore)).toEqual([false, false]);
  const failAndAskAgain = () => {
    backend.refuse(rid);
    restrictions.restrictions.load();
  };
  // The failure counts as an answer, and the load that follows doesn't take it back: the deposit
  // notice stays while the request is still open.
  expect(notices(5, failAndAskAgain, failBefore)).toEqual([true, false]);
  // The last answer stays valid during a reload.
  const tellAndAskAgain = () => {
    tell(false, false)();
    restrictions.restrictions.load();
  };
  expect(notices(5, tellAndAskAgain)[0]).toBe(true);
  // But not for the next account.
  const tellAndSwitch = () => {
    tell(false, false)();
    restrictions.restrictions.clear();
  };
  // Clearing returns the status to "init", so the notice waits again and its button is out of
  // reach.
  expect(notices(5, tellAndSwitch)).toEqual([false, false]);
  for (const controller of [restrictions, check, session]) controller.dispose();
});
