/*
 * Tests the shared limit form by way of the tab for bets, which has limits for sport and for the
 * casino. `openBets` answers the request for sport alone, so the text fields on the screen are
 * those of sport. The tests then type or press the button, and look at the fields, the alerts or
 * the commands that were sent.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setTexts } from "@/core/localization/translate";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { DudLimitsController } from "../DudLimitsController";
import { DudLimitTab } from "./DudLimitTab";

const on = { enabled: true };

/**
 * Just one test loads these texts; the others look for keys, which are shown where there is no
 * text.
 */
const LIMIT = { VALUE: { MONTHLY_ERROR: { MAX_LIMIT: "At least {amount}" } } };
const texts = { USER: { USER_PAGE: { DEPOSIT_LIMITS: { TAB: { LIMIT } } } } };

/**
 * Leaves 50 a day and 100 a week in force. The commands sent so far are taken away at the end, so
 * that a later `takeSent` returns just what the test itself caused. `more` adds periods to the two
 * that are on.
 */
async function openBets(more: JsonObject = {}) {
  setCurrentUserId("7");
  setCurrentCurrency("EUR");
  const values = { dud: { ...on, values: { daily: on, weekly: on, ...more } } };
  setSiteConfigJson({ options: { user_profile_settings: { limits: { values } } } });
  const backend = new FakeBackend();
  const controller = new DudLimitsController(backend, new FakePlayer());
  controller.start();
  renderWith([controller], <DudLimitTab />);
  // Plays the backend's answer for sport, and waits until the form has taken it in.
  const tell = (daily: number, weekly: number, single?: number) =>
    act(async () =>
      backend.answer("GET_CLIENT_SPORT_DUD_LIMIT", {
        details: {
          SportMaxSingleDud: single,
          SportMaxDailyDud: daily,
          SportMaxWeeklyDud: weekly,
        },
      }),
    );
  await tell(50, 100);
  backend.takeSent();
  const fields = () =>
    screen.queryAllByRole<HTMLInputElement>("textbox").map((field) => field.value);
  return { backend, controller, tell, fields };
}

test("casino limits that don't load keep nobody from those of sport", async () => {
  const { backend, controller, fields } = await openBets();
  await act(async () => backend.refuse("GET_CLIENT_CASINO_DUD_LIMIT"));
  expect(fields()).toEqual(["50", "100"]);
  expect(screen.getByText("PROTECTION_ORDER.LOAD_ERROR")).toBeTruthy();
  controller.dispose();
});

test("what changes while the player is asked isn't changed back", async () => {
  const { backend, controller, tell, fields } = await openBets();
  fireEvent.change(screen.getAllByRole("textbox")[0]!, { target: { value: "20" } });
  fireEvent.click(screen.getByText(/TAB.LIMIT.BUTTON$/));
  // Pressing the button sends a load, and no limit is set yet.
  expect(backend.takeSent().map(({ command }) => command)).toEqual(["get_client_sport_dud_limit"]);
  // The limit for the week changes while the alert is open.
  await tell(50, 300);
  expect(fields()).toEqual(["20", "300"]);
  // The first action is the confirmation. It sends the 20 that was typed and the 300 that has just
  // arrived, not the 100 from when the button was pressed.
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  expect(backend.takeSent()).toMatchObject([
    { params: { sport_max_daily_dud: "20", sport_max_weekly_dud: "300" } },
  ]);
  controller.dispose();
});

test("before a limit of 0, players read what it does, and that it can't be taken away", async () => {
  const { controller } = await openBets();
  fireEvent.change(screen.getAllByRole("textbox")[0]!, { target: { value: "0" } });
  fireEvent.click(screen.getByText(/TAB.LIMIT.BUTTON$/));
  // The text for 0 takes the place of the usual description, and the sentence that limits stay
  // follows it.
  expect(alertQueue.alerts[0]?.subtitle).toMatch(/ZERO.DUD .*KEPT$/);
  controller.dispose();
});

test.each([
  ["rivolo", 1],
  ["gildorvan_nl", 0],
])("%s: an emptied limit for a single bet says that it has to stay: %d", async (brand, count) => {
  setCurrentFlavor(brand);
  const { controller, tell } = await openBets({ single: on });
  // The first load was answered in `openBets`, so another is needed for the answer that brings the
  // single limit of 20.
  act(() => controller.limits.sport.load());
  await tell(50, 100, 20);
  fireEvent.change(screen.getAllByRole("textbox")[0]!, { target: { value: "" } });
  expect(screen.queryAllByText(/LIMIT.EMPTIED$/)).toHaveLength(count);
  controller.dispose();
});

test("a limit below that for a shorter period is told the least that it can be", async () => {
  const { controller } = await openBets();
  setTexts(texts);
  // The second field is the week. Its 20 is less than the 50 for the day, so 50 is the least it
  // can be.
  fireEvent.change(screen.getAllByRole("textbox")[1]!, { target: { value: "20" } });
  expect(screen.getByText(/^At least/).textContent).toBe("At least 50\u00a0€");
  controller.dispose();
});

test.each([[["", "0"]], [["500", "0"]], [["", ".", ".5"]]])(
  "whatever was wrong while %j was typed, the last can be set",
  async (texts) => {
    // The texts are typed one after the other into the field for the day. Those before the last
    // are empty, unfinished or, like 500, above the week's 100. The alert opens only if the button
    // is enabled, so an error left over from an earlier text would fail the test.
    const { controller } = await openBets();
    for (const value of texts) {
      fireEvent.change(screen.getAllByRole("textbox")[0]!, { target: { value } });
    }
    fireEvent.click(screen.getByText(/TAB.LIMIT.BUTTON$/));
    expect(alertQueue.alerts).toHaveLength(1);
    controller.dispose();
  },
);
