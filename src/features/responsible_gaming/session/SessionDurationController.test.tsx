/*
 * Checks when players are asked whether to stay logged in, and what their answers and changed
 * settings do to the timer. `open` builds a started controller whose player has the given session
 * duration. The tests then let minutes pass and read the titles in the alert queue, where the
 * question appears and from which it must also vanish.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { AlertHost } from "@/shell/AlertHost";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { showSessionExpiredDialog } from "./components/showSessionExpiredDialog";
import { SessionDurationController } from "./SessionDurationController";

const pass = (minutes: number) => vi.advanceTimersByTime(minutes * 60_000);
const titles = () => alertQueue.alerts.map(({ title }) => title);
const question = "USER.SESSION_EXPIRED.DIALOG.TITLE";

/**
 * Switches the pop-up on in the site's settings, since `SessionTimer` starts nothing without it.
 * `start` comes before `load`, so the duration reaches the controller through `onProfile`, as it
 * does after a login.
 */
function open(sessionDuration: number) {
  setSiteConfigJson({
    options: { user_profile_settings: { session_duration: { pop_up: { enabled: true } } } },
  });
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const player = Object.assign(new FakePlayer(), { logout: vi.fn(), reloadUserInfo: vi.fn() });
  const controller = new SessionDurationController(backend, player, showSessionExpiredDialog);
  controller.start();
  player.load({ session_duration: sessionDuration });
  return { backend, player, controller };
}

test("who looks for help when the time is over stays logged in, and the question goes", () => {
  setCurrentFlavor("gildorvan_nl");
  const pages = watchPages();
  const { backend, controller } = open(30);
  renderWith([controller], <AlertHost />);
  act(() => void pass(29));
  expect(titles()).toEqual([]);
  act(() => void pass(1));
  expect(titles()).toEqual([question]);
  // Asking for help counts as staying: the duration is sent again, the question is removed, and
  // one page opens.
  fireEvent.click(screen.getByText("USER.SESSION_EXPIRED.DIALOG.CONTACT_US"));
  expect(backend.takeSent()).toMatchObject([
    { command: "set_session_duration", params: { session_duration: 30 } },
    { command: "remain_logged_in" },
  ]);
  expect([titles(), pages.opened.length]).toEqual([[], 1]);
  // The timer began anew with the click, so the next question comes a full 30 minutes later.
  act(() => void pass(30));
  expect(titles()).toEqual([question]);
  controller.dispose();
});

test("a new length counts from the backend's yes on; a refused one changes nothing", () => {
  const { backend, player, controller } = open(60);
  controller.setSessionDuration(30);
  backend.refuse("USER_SET_SESSION_DURATION", "3105", "Not now.");
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual(["Not now."]);
  alertQueue.reset();
  // The refused 30 minutes would have ended by now. The 60 from the login still run, with one
  // minute left.
  pass(59);
  expect(titles()).toEqual([]);
  controller.setSessionDuration(120);
  backend.answer("USER_SET_SESSION_DURATION");
  alertQueue.reset();
  // The old timer would have ended after one of these minutes. The new one counts 120 from the
  // answer, so one is left. The profile was reloaded once in the meantime.
  pass(119);
  expect([titles(), player.reloadUserInfo.mock.calls.length]).toEqual([[], 1]);
  pass(1);
  expect(titles()).toEqual([question]);
  // A logout restarts the timer with 0 minutes, which also takes the open question away.
  player.forget();
  expect(titles()).toEqual([]);
  controller.dispose();
});

// Each row meets a different condition in `SessionTimer.start`: the first has a duration of 0,
// while the second has 30 minutes and the pop-up switched on, so only the brand can stop it.
test.each([
  ["who wants no question", 0, "rivolo"],
  ["where the law has another one", 30, "rivolo_pt"],
])("nobody is asked: %s", (_why, minutes, brand) => {
  setCurrentFlavor(brand);
  const { controller } = open(minutes);
  pass(600);
  expect(titles()).toEqual([]);
  controller.dispose();
});
