import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { NotificationSubscriptionsController } from "./NotificationSubscriptionsController";

let backend: FakeBackend;
let player: FakePlayer;
let bells: NotificationSubscriptionsController;

beforeEach(() => {
  setSiteConfigJson({ features: { subscribe_notifications: { enabled: true } } });
  setCurrentUserId("5");
  backend = new FakeBackend();
  player = new FakePlayer();
  bells = new NotificationSubscriptionsController(backend, player);
  bells.start();
});
afterEach(() => bells.dispose());

const event = (isOn: boolean, name = "MatchFinished") => ({
  events: [null, { event_name: name, is_subscribed: isOn }],
});
const ringing = () => [7, 8, 9].filter((id) => bells.isSubscribed([id]));
const toasts = () => {
  vi.advanceTimersByTime(1000);
  return toastQueue.toasts.map(({ title }) => title);
};

test("the bells are those of the player, and go with the login", () => {
  player.load();
  const details = { 7: event(true), 8: event(false), 9: event(true, "GoalScored") };
  backend.answer("GET_USER_ALL_GAME_NOTIFICATIONS", { result: 0, details });
  expect(ringing()).toEqual([7]);
  expect(bells.isSubscribed([7, 8])).toBe(true);
  player.forget();
  expect(ringing()).toEqual([]);
});

test("a bell rings at once; several are told of once, and a refused one is taken back", async () => {
  await bells.setSubscribed([7, 8], true);
  expect(ringing()).toEqual([7, 8]);
  await bells.setSubscribed([9], true);
  const both = "SET_GAMES_NOTIFICATIONS/[7, 8]/true";
  expect(backend.sent.map(({ rid }) => rid)).toContain(both);
  backend.answer(both);
  backend.answer("SET_GAMES_NOTIFICATIONS/[9]/true");
  expect(toasts()).toEqual(["NOTIFICATIONS.SUBSCRIBED.TITLE"]);

  toastQueue.reset();
  await bells.setSubscribed([9], false);
  await bells.setSubscribed([10], true);
  backend.refuse("SET_GAMES_NOTIFICATIONS/[9]/false");
  backend.answer("SET_GAMES_NOTIFICATIONS/[10]/true");
  expect(ringing()).toEqual([7, 8, 9]);
  expect(toasts()).toContain("NOTIFICATIONS.FAILED.TITLE");
});
