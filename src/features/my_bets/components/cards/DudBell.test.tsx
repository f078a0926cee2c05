/*
 * Renders the bell for a placed bet on its own page, under various site settings, and taps
 * whatever bells appear. The requests that reach the fake backend then show both how many bells
 * there were and what they subscribed to.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { readDudRecord } from "@/core/bets/readDudRecord";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NotificationSubscriptionsController } from "@/features/notices/bell/NotificationSubscriptionsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { placedBet, placedEvent } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import { DudBell } from "./DudBell";

// The first row turns the bell off for the other place and leaves this one unset: the bell must
// still show, so a missing setting counts as enabled.
test.each<[what: string, told: JsonObject, options: JsonObject, bells: number]>([
  ["an open bet", {}, { dud_card: { enabled: false } }, 1],
  ["one that is over", { outcome: 1 }, {}, 0],
  ["one on a site without it", {}, { my_dud: { enabled: false } }, 0],
])("%s on its page: how many bells", async (_what, told, options, count) => {
  setSiteConfigJson({ features: { subscribe_notifications: { enabled: true, options } } });
  setCurrentUserId("5");
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  const bells = new NotificationSubscriptionsController(backend, session);
  const bet = placedBet(1, { type: 2, events: [placedEvent(7), placedEvent(8)], ...told });
  renderWith([session, bells], <DudBell bet={readDudRecord(bet)} place="myDud" />);
  const buttons = screen.queryAllByRole("button");
  // The asynchronous act lets the updates that follow a tap settle before the requests are read.
  for (const bell of buttons) await act(async () => void fireEvent.click(bell));
  // One request per bell, covering both games of the bet; with no bells, nothing may be sent.
  const rung = Array.from({ length: count }, () => "SET_GAMES_NOTIFICATIONS/[7, 8]/true");
  expect(backend.sent.map(({ rid }) => rid)).toEqual(rung);
  bells.dispose();
});
