/*
 * Follows cashback messages from the player's updates to the popup and on to the requests that
 * mark them as read. The first test goes through repeated, removed and new messages around one
 * popup; the second holds the popup back while a game is open. Timers are moved by hand, as the
 * popup doesn't appear at once.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { appGate } from "@/core/navigation/appGate";
import { navigator } from "@/core/navigation/openPage";
import { openWebPages } from "@/core/platform/openWebPages";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { watchPages } from "~tests/watchPages";
import { UserNotificationsController } from "./UserNotificationsController";

/**
 * Codes may come as numbers or as text. Category 6 is the sixth name, SLOTS, and the date has no
 * zone but is read as UTC.
 */
const cashback = {
  ...{ Amount: "12.5", CurrencyId: "USD", CategotyId: 6, RewordType: "1" },
  RewordDate: "2026-03-14T18:00:00",
};

test("cashback is told of once, whatever comes meanwhile, and marked as read", () => {
  appGate.set("start", false);
  appGate.set("login", false);
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const notifications = new UserNotificationsController(backend, player);
  notifications.start();
  // Only 7 is taken: 8 has no cashback, and 9 isn't an object.
  player.update({ messages: { 7: { cashback }, 8: { Id: 104 }, 9: "?" } });
  alertQueue.onFrameReady();
  vi.advanceTimersByTime(1000);
  // After a reconnect, all messages come again.
  player.update({ messages: { 7: { cashback }, 10: { cashback: { Amount: 5 } } } });
  // 7 came twice but is listed once. 10 has no category code, so it gets no category.
  expect(notifications.cashbacks).toMatchObject([
    {
      ...{ id: "7", currency: "USD", date: new Date("2026-03-14T18:00:00Z") },
      category: "CASHBACK_NOTIFICATIONS.CASINO_CATEGORY.SLOTS",
    },
    { id: "10", category: undefined },
  ]);
  expect(notifications.cashbacks.map(({ amount }) => amount?.toNumber())).toEqual([12.5, 5]);

  const [dialog] = alertQueue.alerts;
  // 10 arrived while the popup was open and joined its list instead of opening another.
  expect(alertQueue.alerts).toHaveLength(1);
  dialog?.popup?.onClosed?.();
  if (dialog) alertQueue.close(dialog);
  expect(backend.takeSent().map(({ params }) => params)).toEqual([
    { notification_id: 7 },
    { notification_id: 10 },
  ]);
  // Neither request has been answered, so both go out again.
  backend.reconnect();
  expect(backend.takeSent()).toHaveLength(2);
  backend.answer("MARK_AS_READ_NOTIFICATION_7");
  // The answer removes 7 alone; 10 stays listed until its own answer or the next update.
  expect(notifications.cashbacks.map(({ id }) => id)).toEqual(["10"]);
  // The second request hasn't been answered yet.
  player.update({ messages: { 7: null, 8: { Id: 104 } } });
  // 7 is removed by its `null`, and 10 has been told of, so nothing is left to announce.
  vi.advanceTimersByTime(1000);
  expect(alertQueue.alerts).toEqual([]);
  // Closing the first popup has cleared the way for another, and an id not told of yet opens it.
  player.update({ messages: { 11: { cashback } } });
  vi.advanceTimersByTime(1000);
  expect(alertQueue.alerts).toHaveLength(1);
  expect(notifications.cashbacks.map(({ id }) => id)).toEqual(["11"]);
  player.forget();
  expect(notifications.cashbacks).toEqual([]);
  notifications.dispose();
});

test("cashback is told of once a running game is closed", () => {
  appGate.set("start", false);
  appGate.set("login", false);
  watchPages();
  vi.spyOn(navigator, "getRootState").mockReturnValue({ routes: [{}, {}] } as never);
  const player = new FakePlayer();
  const notifications = new UserNotificationsController(new FakeBackend(), player);
  notifications.start();
  // Counts as an open game until the returned function is called.
  const closeGame = openWebPages.add();
  player.update({ messages: { 7: { cashback } } });
  // Far longer than the popup otherwise needs, so it's the open page that holds it back.
  vi.advanceTimersByTime(5000);
  expect(alertQueue.alerts).toEqual([]);
  closeGame();
  vi.advanceTimersByTime(500);
  expect(alertQueue.alerts).toHaveLength(1);
  notifications.dispose();
});
