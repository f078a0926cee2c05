/*
 * Starts the whole app with a saved login and a passcode, then raises an alert and a toast and
 * checks that only the lock's heading shows. It runs on fake timers, which the test itself moves
 * on.
 */
import { act, render } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { preferenceStore } from "@/core/platform/preferenceStore";
import { deleteSecret, saveSecret } from "@/core/platform/secureStore";
import { stubNetwork } from "~tests/stubNetwork";
import { App } from "./App";

/**
 * The stored values are JSON, hence the inner quotes. Both hold the same id, so the passcode
 * belongs to the player who is logged in.
 */
const preferences = { user_id: '"7"', PASS_CODE_USER: '"7"' };

afterEach(async () => {
  for (const key of Object.keys(preferences)) preferenceStore.remove(key);
  await deleteSecret("user_token");
  vi.unstubAllGlobals();
});

test("before the app is unlocked, nothing is said over the lock", async () => {
  stubNetwork();
  for (const [key, value] of Object.entries(preferences)) preferenceStore.set(key, value);
  await saveSecret("user_token", "token");
  const view = render(<App />);
  // Pages and texts are loaded meanwhile, which takes its time on a busy machine.
  await vi.waitFor(async () => {
    await act(() => vi.advanceTimersByTimeAsync(1000));
    // Throws until a heading is there, which makes waitFor try again.
    view.getByRole("heading");
  }, 10_000);
  act(() => {
    showAlert("You won 500 €");
    showToast("Your bet won");
  });
  // Compares the full list, so a heading added by the alert would fail the test.
  expect(view.getAllByRole("heading").map(({ textContent }) => textContent)).toEqual([
    translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.ENTER_PASSCODE"),
  ]);
  expect(view.queryByText(/won/)).toBeNull();

  // The app itself never stops its timers.
  view.unmount();
  vi.clearAllTimers();
});
