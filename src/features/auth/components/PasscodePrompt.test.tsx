/*
 * Checks that `PasscodePrompt` opens the passcode page for a locked app, opens it again when it's
 * closed too early, and stops once the passcode has been entered. The navigator is replaced, so no
 * page is drawn: the test records each request and settles it by hand.
 */
import { act } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { navigator, type RouteParams, settlePage } from "@/core/navigation/openPage";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { PasscodeController } from "../passcode/PasscodeController";
import { SavedPasscode } from "../passcode/SavedPasscode";
import { PasscodePrompt } from "./PasscodePrompt";

test("whoever opens a locked app meets the lock at once, and again if something closes it", async () => {
  const opened: RouteParams[] = [];
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  vi.spyOn(navigator, "dispatch").mockImplementation((push) => {
    // The parameters hold the ticket by which `settlePage` finds the waiting `openPage`.
    opened.push((push as { payload: { params: RouteParams } }).payload.params);
  });
  const { preferences, secureStore } = new FakePhone();
  const unused = {} as never;
  const saved = new SavedPasscode(secureStore);
  const passcode = new PasscodeController(new FakeBackend(), preferences, saved, unused, unused);
  setCurrentUserId("7");
  // A passcode has to be stored before the lock, since the test later unlocks with it.
  await passcode.storePasscode("1234");
  passcode.lock();

  // Nothing is known of the player yet but who they are.
  renderWith([passcode], <PasscodePrompt />);
  expect(opened.map(({ arguments: place }) => place)).toEqual([{ flow: "unlock" }]);
  // Settles the latest page as if it had been closed. The asynchronous `act` gives the prompt's
  // loop time to ask again.
  const close = () => act(async () => settlePage(opened.at(-1)?.ticket, undefined));
  await close();
  expect(opened).toHaveLength(2);
  // Unlocking comes before closing: it ends the loop, so this time no third page follows.
  await act(() => passcode.enterPasscode("1234"));
  await close();
  expect(opened).toHaveLength(2);
  passcode.dispose();
  vi.restoreAllMocks();
});
