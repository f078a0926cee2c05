/*
 * Checks the bells against a fake backend and a fake player: reading the subscriptions, switching
 * them with toasts and refusals, and finishing a tap after a visit to the phone's settings. Each
 * test gets a started controller for user "5", and timers are moved by hand. Answers are matched
 * to requests by the request id, which contains the games and the wanted state.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import * as rights from "@/core/platform/accessRights";
import * as settings from "@/core/platform/openAppSettings";
import * as visibility from "@/core/platform/watchAppVisibility";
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
afterEach(() => {
  bells.dispose();
  vi.restoreAllMocks();
});

/**
 * The leading `null` checks that entries which aren't objects are skipped instead of breaking the
 * rest.
 */
const event = (isOn: boolean, name = "MatchFinished") => ({
  events: [null, { event_name: name, is_subscribed: isOn }],
});
/**
 * Looks at these three games only, so a bell for game 10 doesn't show up in the result.
 */
const ringing = () => [7, 8, 9].filter((id) => bells.isSubscribed([id]));
/**
 * Toasts wait for a pause of 1000 ms, so the time has to pass before the queue is read.
 */
const toasts = () => {
  vi.advanceTimersByTime(1000);
  return toastQueue.toasts.map(({ title }) => title);
};

test("the bells are those of the player, and go with the login", () => {
  player.load();
  // Only 7 may ring: 8 is switched off, and 9 is subscribed to another event than the end of the
  // game.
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
  // Both answers come within the pause, so the two successes end in a single toast.
  backend.answer(both);
  backend.answer("SET_GAMES_NOTIFICATIONS/[9]/true");
  expect(toasts()).toEqual(["NOTIFICATIONS.SUBSCRIBED.TITLE"]);

  toastQueue.reset();
  await bells.setSubscribed([9], false);
  await bells.setSubscribed([10], true);
  // Game 9 was on before this tap, so the refusal turns it on again. The success for 10 comes
  // right after and must not replace the failure toast.
  backend.refuse("SET_GAMES_NOTIFICATIONS/[9]/false");
  backend.answer("SET_GAMES_NOTIFICATIONS/[10]/true");
  expect(ringing()).toEqual([7, 8, 9]);
  expect(toasts()).toContain("NOTIFICATIONS.FAILED.TITLE");
});

const logOut = () => player.forget();
/**
 * Long enough for a request to be given up, which has to reset the bell just as a refusal does.
 */
const getNoAnswer = () => vi.advanceTimersByTime(15_000);

// Each row gives the permission found on return, the user id by then, how many bells and requests
// are expected, and how the case ends.
test.each([
  ["with the permission", "granted", "5", 1, logOut],
  ["with it, but no connection", "granted", "5", 1, getNoAnswer],
  ["without it", "denied", "5", 0, logOut],
  ["as somebody else", "granted", "6", 0, logOut],
] as const)("back from the phone's settings %s, a tap counts", async (...row) => {
  const [, answer, userId, times, end] = row;
  const status = vi.spyOn(rights, "accessRightStatus").mockResolvedValue("denied");
  const ask = vi.spyOn(rights, "requestAccessRight").mockResolvedValue("denied");
  vi.spyOn(settings, "openAppSettings").mockResolvedValue();
  // Collects the callbacks, so that the test can play the app's moves to the background and back.
  // Each one is told at once that the app is visible, so the return only counts after a move away.
  const watchers = new Set<(isVisible: boolean) => void>();
  vi.spyOn(visibility, "watchAppVisibility").mockImplementation((onChange) => {
    watchers.add(onChange);
    onChange(true);
    return () => watchers.delete(onChange);
  });
  // Advancing by 0 ms lets pending promises settle before the next step.
  const move = async (isVisible: boolean) => {
    for (const tell of watchers) tell(isVisible);
    await vi.advanceTimersByTimeAsync(0);
  };
  await bells.setSubscribed([7], true);
  const [alert] = alertQueue.alerts;
  expect(alert?.title).toBe("COMPONENTS.FILE_PICKER.PERMISSION_ERROR.NOTIFICATIONS");
  alert?.actions[0]?.onPressed?.();
  expect(backend.sent).toEqual([]);
  // Permission and user change while the app is away. The second trip away and back checks that
  // the tap isn't carried out twice: one request is expected, not two.
  await move(false);
  status.mockResolvedValue(answer);
  setCurrentUserId(userId);
  await move(true);
  await move(false);
  await move(true);
  expect([ringing().length, backend.takeSent().length, ask.mock.calls.length]).toEqual([
    times,
    times,
    1,
  ]);
  // The connection had died meanwhile.
  backend.reconnect();
  // The request is still unanswered, so the new connection sends it again. The bell stays on, and
  // no toast appears before there is an outcome.
  expect([ringing().length, backend.takeSent().length, toasts()]).toEqual([times, times, []]);
  end();
  expect(ringing()).toEqual([]);
  // Drops what was sent so far. Another reconnect must then send nothing, which shows that the
  // retries have ended with the logout or the failure.
  backend.takeSent();
  backend.reconnect();
  expect(backend.takeSent()).toEqual([]);
});
