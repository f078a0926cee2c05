/*
 * Plays one long visit to the page against a fake backend. Wednesday is filled in, first by half
 * and then completely, and saved twice: once while newer hours arrive, and once while loading them
 * fails. Both orders must be equal and carry the other days along.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import type { Json } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { BettingBlockController } from "../schedule/BettingBlockController";
import { AvailabilityPeriodPage } from "./AvailabilityPeriodPage";

/**
 * A schedule as the backend tells it; `sent` below is the same as the app sends it, with other
 * field names.
 */
const told = (day: Json, from: Json, to: Json) => ({
  ScheduleType: 1,
  TimeFrom: from,
  TimeTo: to,
  WeekDayFrom: day,
  WeekDayTo: day,
});

const sent = (day: Json, from: Json, to: Json) => ({
  schedule_type: 1,
  time_from: from,
  time_to: to,
  week_day_from: day,
  week_day_to: day,
});

const key = (name: string) => `SETTINGS.AVAILABILITY_PERIOD.${name}`;

test("a day gets both its times, or nothing is saved; all other days go back as they are by then", async () => {
  vi.stubEnv("TZ", "Africa/Johannesburg"); // two hours ahead
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const phone = new FakePhone();
  const session = new UserSessionController(backend, phone.preferences, phone.secureStore);
  const controller = new BettingBlockController(backend, session);
  controller.start();
  const pages = watchPages();

  const view = renderWith([session, controller], <AvailabilityPeriodPage />);
  const question = "GET_CLIENT_SELF_EXCLUSION_SCHEDULES";
  // The list of weekdays can't show these two in full. "soon" has to go back as it is, whereas
  // "1:00" is tidied to "01:00:00".
  const others = [told(2, "soon", null), told("x", "1:00", "2:00")];
  const tell = (monday: ReturnType<typeof told>) =>
    act(() => backend.answer(question, { details: { Schedules: [monday, ...others] } }));
  tell(told(1, "8:00", "23:30:00"));
  for (const text of ["10:00", "01:30", key("OTHERS")]) screen.getByText(text);

  const tap = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
  const choose = async (which: "START" | "END", hour: number) => {
    // The name has to match exactly, so this finds a field only while it's empty: a chosen time
    // would be part of its label.
    tap(`Wednesday, ${key(`TIME_PICKER.${which}.TITLE`)}`);
    await act(() => pages.close({ hour, minute: 0 }));
  };
  await choose("START", 10);
  tap(key("BUTTON.TITLE"));
  // `getByText` fails on more than one match. Tuesday lacks its end as well, but the player hasn't
  // changed it, so it must show no error.
  screen.getByText(key("TIME_PICKER.ERROR"));
  expect(alertQueue.alerts).toEqual([]);

  await choose("END", 1);
  const save = async (loadLatest: () => void) => {
    alertQueue.reset();
    tap(key("BUTTON.TITLE"));
    act(() => {
      // Confirms. The page then asks for the password.
      alertQueue.alerts[0]?.actions[0]?.onPressed?.();
    });
    // Comes between the confirmation and the password, as the page reads the latest hours only
    // after the password.
    loadLatest();
    // Drops the requests made so far, so that only those sent after the password are returned.
    backend.takeSent();
    await act(() => pages.close("secret"));
    return backend.takeSent().map(({ params }) => params);
  };
  // Wednesday wasn't in the backend's list, so it's added at the end. Its 10:00 and 01:00 in
  // Johannesburg are 08:00 and 23:00 in UTC.
  const schedules = [
    sent(1, "09:00:00", "20:00:00"),
    sent(2, "soon", null),
    sent("x", "01:00:00", "02:00:00"),
    sent(3, "08:00:00", "23:00:00"),
  ];
  const order = { exc_type: 8, days: 7, password: "secret", schedules };
  // Another phone has changed Monday.
  expect(await save(() => tell(told(1, "9:00", "20:00")))).toEqual([order]);

  act(() => backend.refuse("SET_CLIENT_SELF_EXCLUSION", "1002"));
  act(() => backend.answer("LOGIN_CHECK"));
  expect(alertQueue.alerts.at(-1)?.title).toBe("PROTECTION_ORDER.WRONG_PASSWORD.TITLE");
  // Wednesday's end: the refused order hasn't cost the player the edits.
  screen.getByText("01:00");
  // Without the latest hours, the order goes out all the same.
  expect(await save(() => act(() => backend.refuse(question)))).toEqual([order]);
  view.unmount();
  controller.dispose();
  session.dispose();
});
