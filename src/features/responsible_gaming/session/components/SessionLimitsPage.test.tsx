/*
 * Checks which daily limit goes along when a player changes only the weekly one, while the daily
 * one may have changed on another phone. The page first gets a daily limit of 120, then a newer
 * answer, a refusal or nothing at all.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { SessionLimitController } from "../SessionLimitController";
import { SessionLimitsPage } from "./SessionLimitsPage";

const question = "USER_GET_SESSION_LIMITS";
const limits = (DailyDuration: number) => ({
  details: { DailyDuration, WeeklyDuration: 0, MonthlyDuration: 0 },
});

test.each<[string, (backend: FakeBackend) => void, number]>([
  ["goes along with the order", (backend) => backend.answer(question, limits(60)), 60],
  ["keeps no order back if it doesn't load", (backend) => backend.refuse(question), 120],
  ["keeps no order back while it loads", () => {}, 120],
])("a time limit set on another phone %s", async (_what, load, daily) => {
  const on = { enabled: true };
  const values = { session: { ...on, values: { daily: on, weekly: on } } };
  setSiteConfigJson({ options: { user_profile_settings: { limits: { values } } } });
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const controller = new SessionLimitController(backend, new FakePlayer());
  renderWith([controller], <SessionLimitsPage />);
  act(() => backend.answer(question, limits(120)));

  // The second field is the weekly limit. It takes hours, so 10 becomes 600 minutes in the order.
  fireEvent.change(screen.getAllByRole("textbox")[1]!, { target: { value: "10" } });
  act(() => load(backend));
  // Drops the requests sent so far, so that only the order is compared below.
  backend.takeSent();
  fireEvent.click(screen.getByText(/CONFIRM_BTN$/));
  // The daily limit is 60 if the newer answer came, and otherwise the last known 120.
  expect(backend.takeSent()).toMatchObject([
    { params: { daily_duration: daily, weekly_duration: 600 } },
  ]);
  controller.dispose();
});
