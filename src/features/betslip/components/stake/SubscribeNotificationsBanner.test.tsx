/*
 * Taps the bell row first as a guest and then as a logged-in player, with real controllers on a
 * fake backend and phone.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NotificationSubscriptionsController } from "@/features/notices/bell/NotificationSubscriptionsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { SubscribeNotificationsBanner } from "./SubscribeNotificationsBanner";

test("one switch rings for all games of a bet, but for no guest", async () => {
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  const bells = new NotificationSubscriptionsController(backend, session);
  renderWith([session, bells], <SubscribeNotificationsBanner gameIds={[7, 8]} />);
  const row = screen.getByRole("switch");
  // The async `act` lets promises started by the tap settle before the expectations run.
  const tap = () => act(async () => void fireEvent.click(row));
  await tap();
  // A guest's tap sends no request and raises an alert instead.
  expect(backend.sent).toEqual([]);
  expect(alertQueue.alerts[0]?.title).toBe("CHAT.ERRORS.TITLE");

  // Setting the user ID is all that changes between the two taps. The second sends a single
  // request that names both games, 7 and 8, and turns the switch on.
  setCurrentUserId("5");
  await tap();
  expect(backend.sent.map(({ rid }) => rid)).toEqual(["SET_GAMES_NOTIFICATIONS/[7, 8]/true"]);
  expect(row.getAttribute("aria-checked")).toBe("true");
  bells.dispose();
});
