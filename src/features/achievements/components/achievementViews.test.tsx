/*
 * Runs the details view, the menu entry and the toasts on a real AchievementsController, with
 * fakes for the service and the player. Tests feed it through the fake service, then look at the
 * rendered text, the messages sent back and the pages opened. The controller gets
 * showAchievementNotification as its way to announce news, so the last test follows a pushed
 * message through the toast queue to the page that a tap opens.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { AchievementsDrawerEntry } from "@/shell/drawer/AchievementsDrawerEntry";
import { ToastHost } from "@/shell/ToastHost";
import { achievement, FakeAchievements } from "~tests/FakeAchievements";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { AchievementsController } from "../AchievementsController";
import { AchievementDetails } from "./AchievementDetails";
import { showAchievementNotification } from "./showAchievementNotification";

let service: FakeAchievements;
let controller: AchievementsController;

// The controller is started before each test and disposed after it, so no test inherits another's
// list or pending requests.
beforeEach(() => {
  setCurrentUserId("7");
  service = new FakeAchievements();
  controller = new AchievementsController(service, new FakePlayer(), showAchievementNotification);
  controller.start();
});
afterEach(() => controller.dispose());

/**
 * Wrapped in act, so that React has rendered the answer before the next expectation reads the
 * page.
 */
const answer = (data: Json, ok?: boolean) => act(() => service.answer(data, ok));
/**
 * Boils the sent messages down to what they report as seen. One message may give both words, and
 * one with neither field, such as a request for the list, gives none. Taking also empties the
 * record, which is why a second call can prove that nothing more was sent.
 */
const takeUpdates = () =>
  service.takeSent().flatMap(({ params }) => {
    const { is_opened, is_new } = params as JsonObject;
    return [...(is_opened === true ? ["opened"] : []), ...(is_new === false ? ["not new"] : [])];
  });
/**
 * Reads the attribute rather than the src property, which would turn "bright" into a full address.
 */
const pictures = () => [...document.querySelectorAll("img")].map((img) => img.getAttribute("src"));

const unlocked = { completed: true, is_opened: false };

test.each([
  ["just unlocked and new", { ...unlocked, is_new: true }, ["opened", "not new"], "bright"],
  ["new", { is_new: true }, ["not new"], "grey"],
  ["unlocked long ago", { completed: true }, [], "bright"],
])("one that is %s tells the service what the player has seen", (_, fields, updates, picture) => {
  controller.load();
  answer({ owl: achievement(fields) });
  renderWith([controller], <AchievementDetails id="owl" />);
  expect(takeUpdates()).toEqual(updates);
  expect(pictures()).toEqual([picture]);
  // Only the first row expects two updates, and only there does the congratulation show.
  const isSurprise = updates.length === 2;
  // The service's next answer marks it as opened, but the open page keeps its congratulation.
  answer({ owl: achievement({ completed: true }) });
  expect(screen.queryAllByText(/CONGRATULATION/)).toHaveLength(isSurprise ? 1 : 0);
  expect(takeUpdates()).toEqual([]);
});

test("a link may come before the list, to one that nobody knows, or while the service is away", () => {
  const { opened } = watchPages();
  renderWith([controller], <AchievementDetails id="owl" />);
  expect(screen.queryByRole("heading")).toBeNull();
  // The view is rendered once and goes through all states: a failed request offers a retry, an
  // empty list makes "owl" unknown, and a later list that has it brings the heading. With a goal
  // of 0 there is no progress to draw.
  answer(null, false);
  fireEvent.click(screen.getByText("LOADING.TRY_AGAIN"));
  answer({});
  fireEvent.click(screen.getByText("ACHIEVEMENTS.UNKNOWN.BUTTON"));
  expect(opened.map(({ name }) => name)).toEqual(["AchievementsPage"]);
  answer({ owl: achievement({ final: 0 }) });
  expect(screen.getByRole("heading").textContent).toBe("Night owl");
  expect(screen.queryByRole("progressbar")).toBeNull();
});

test("money on the way to one is counted to the cent", () => {
  answer({ owl: achievement({ origin: 19.99, final: 50 }) });
  const { container } = renderWith([controller], <AchievementDetails id="owl" />);
  expect(container.textContent).toContain("19.99/50");
});

test("the menu leads to them as soon as there are some, and says how many wait", () => {
  const { opened } = watchPages();
  renderWith([controller], <AchievementsDrawerEntry />);
  expect(screen.queryByRole("button")).toBeNull();
  answer({ a: achievement(unlocked), b: achievement({ is_new: true }), c: achievement() });
  const entry = screen.getByRole("button");
  // The text runs together from three parts: the label, 2 that wait (a is unlocked but unopened, b
  // is new), and 1/3, as only a is completed.
  expect(entry.textContent).toBe("LEFT_DRAWER.ACHIEVEMENTS21/3");
  fireEvent.click(entry);
  expect(opened.map(({ name }) => name)).toEqual(["AchievementsPage"]);
});

test("three at once slide in one after the other; a tap opens the one that is there", async () => {
  const { opened } = watchPages();
  renderWith([controller], <ToastHost />);
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  // Several achievements may have the same name.
  const news = Object.fromEntries(["a", "b", "c"].map((id) => [id, achievement(unlocked)]));
  act(() => service.push(news));
  const banner = () => screen.getByTestId("AchievementNotificationBanner_Title");
  // Each banner lasts 3500 ms. At 3400 the first still shows, at 3800 the second takes the tap, at
  // 4100 the third is there, and by 7600 all are gone. That works out only if the tap ends the
  // second early: otherwise it would last until 7000 at least, and the third would still be
  // showing.
  await pass(3400);
  expect(banner()).toBeTruthy();
  await pass(400);
  fireEvent.click(banner());
  expect(opened.map((page) => page.arguments)).toEqual([{ achievementKey: "b" }]);
  await pass(300);
  expect(banner()).toBeTruthy();
  await pass(3500);
  expect(screen.queryByRole("alert")).toBeNull();
});
