/*
 * Checks when the alert for a new level appears: after the alert and the toast about the bet, and
 * not while a stake may be entered. The tests call `announceLevel`, then read the titles of the
 * open alerts through `told`, which first lets time pass. Gates, tabs and queues are shared
 * objects, so the state is set before each test, and each test takes its own alerts back.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { appGate } from "@/core/navigation/appGate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { navigator } from "@/core/navigation/openPage";
import { openWebPages } from "@/core/platform/openWebPages";
import { selectionOf } from "~tests/selectionOf";
import { watchPages } from "~tests/watchPages";
import { announceLevel } from "./announceLevel";

const news = "LEFT_DRAWER.LOYALTY_PROGRAM";
/**
 * The selection matters for the case of the slip's tab: with an empty slip, that tab wouldn't hold
 * the alert back.
 */
const betslip = { selections: [selectionOf(1)] };

beforeEach(() => {
  appGate.set("start", false);
  appGate.set("login", false);
  // Tests of other pages may have left another tab open, or a field focused.
  mainTabs.tabs = ["top", "coupon"];
  mainTabs.selectTabByKind("top");
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
});

/**
 * Advances the timers by a second before reading, so that a waiting alert gets its chance to
 * appear. An empty result therefore means that it's held back or gone, not that the test looked
 * too early.
 */
function told() {
  vi.advanceTimersByTime(1000);
  return alertQueue.alerts.map(({ title }) => title);
}

test("players read what has become of their bet, and then of the level that it brought", () => {
  const closeResult = showAlert("Bet accepted");
  showToast("Super bet accepted");
  const takeBack = announceLevel(7, betslip);
  expect(told()).toEqual(["Bet accepted"]);
  closeResult();
  expect(told()).toEqual([]);
  // The result is closed by now, but the toast still holds the alert back until it's gone too.
  toastQueue.reset();
  expect(told()).toEqual([news]);
  takeBack();
  expect(told()).toEqual([]);
  // Disposed before it was shown, since the next level has come.
  announceLevel(8, betslip)();
  expect(told()).toEqual([]);
});

// Each case has a function that begins a situation and returns another that ends it. The test
// needs both: the alert must be absent during the situation, and must appear afterwards without a
// second call.
test.each([
  [
    "on a sheet, such as the slip",
    () => {
      watchPages();
      const routes = vi.spyOn(navigator, "getRootState");
      routes.mockReturnValue({ routes: [{ name: "page" }, { name: "sheet" }] } as never);
      return () => routes.mockReturnValue({ routes: [{ name: "page" }] } as never);
    },
  ],
  [
    "in a game",
    () => {
      watchPages();
      // Neither route is a sheet, so the check for sheets can't be what holds the alert back here.
      const routes = [{ name: "page" }, { name: "page" }];
      vi.spyOn(navigator, "getRootState").mockReturnValue({ routes } as never);
      return openWebPages.add();
    },
  ],
  [
    "in the slip's main tab",
    () => {
      mainTabs.selectTabByKind("coupon");
      return () => mainTabs.selectTabByKind("top");
    },
  ],
  [
    "in a field of a page",
    () => {
      const field = document.body.appendChild(document.createElement("input"));
      field.focus();
      return () => field.remove();
    },
  ],
])("a new level waits while a stake may be entered %s", (_, enterStake) => {
  const leave = enterStake();
  const takeBack = announceLevel(7, betslip);
  expect(told()).toEqual([]);
  leave();
  expect(told()).toEqual([news]);
  takeBack();
});
