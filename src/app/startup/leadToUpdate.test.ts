/*
 * Checks where players find an update if start-up ends while they already use the main pages. The
 * navigator's methods are replaced by spies, and the place is worked out from which of them
 * leadToUpdate has reached: `reset`, or `dispatch` with the update page.
 */
import { expect, test, vi } from "vitest";
import { appGate } from "@/core/navigation/appGate";
import { navigator } from "@/core/navigation/openPage";
import type { AppUpdateStatus } from "@/features/app_update/AppUpdateChecker";
import { leadToUpdate } from "./leadToUpdate";

test.each<[AppUpdateStatus, boolean, string]>([
  ["needUpdate", false, "in place of the main pages"],
  ["needUpdate", true, "in place of the main pages"],
  ["recommendUpdate", false, "over them"],
  ["recommendUpdate", true, "in the menu"],
  ["notNeedUpdate", false, "in the menu"],
])(
  "who already plays when the start ends with %s (on another page: %s) finds the update %s",
  async (status, isElsewhere, place) => {
    appGate.set("start", false);
    appGate.set("login", false);
    vi.spyOn(navigator, "isReady").mockReturnValue(true);
    const dispatch = vi.spyOn(navigator, "dispatch").mockImplementation(() => {});
    const reset = vi.spyOn(navigator, "reset").mockImplementation(() => {});
    vi.spyOn(navigator, "getRootState").mockReturnValue(undefined as never);
    // Stands for being on another page: leadToUpdate opens a recommended update only if there's
    // nothing to go back to.
    vi.spyOn(navigator, "canGoBack").mockReturnValue(isElsewhere);
    await leadToUpdate({ checkAppUpdate: async () => status });
    // The recommended update opens in a callback that leadToUpdate doesn't await, so it may come
    // after the promise resolves.
    await vi.advanceTimersByTimeAsync(1000);
    const isOpened = JSON.stringify(dispatch.mock.calls).includes("AppUpdatePage");
    // "in the menu" is what remains when neither spy shows the update page being opened.
    const found = reset.mock.calls.length > 0 ? "in place of the main pages" : "in the menu";
    expect(isOpened ? "over them" : found).toBe(place);
    vi.restoreAllMocks();
  },
);
