import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { appGate } from "@/core/navigation/appGate";
import { announceLevel } from "./announceLevel";

const news = "LEFT_DRAWER.LOYALTY_PROGRAM";

test("players read what has become of their bet, and then of the level that it brought", () => {
  appGate.set("start", false);
  appGate.set("login", false);
  const told = () => {
    vi.advanceTimersByTime(1000);
    return alertQueue.alerts.map(({ title }) => title);
  };
  const closeResult = showAlert("Bet accepted");
  showToast("Super bet accepted");
  const takeBack = announceLevel(7);
  expect(told()).toEqual(["Bet accepted"]);
  closeResult();
  expect(told()).toEqual([]);
  toastQueue.reset();
  expect(told()).toEqual([news]);
  takeBack();
  expect(told()).toEqual([]);
  // Disposed before it was shown, since the next level has come.
  announceLevel(8)();
  expect(told()).toEqual([]);
});
