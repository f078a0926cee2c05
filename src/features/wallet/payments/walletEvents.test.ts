/*
 * Checks which analytics events the wallet sends, and under which names. The first test listens at
 * the analytics service, behind the debouncing; the second replaces the tracker's click method and
 * reads its calls.
 */
import { expect, test, vi } from "vitest";
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { connectOutsideServices, type EventParameters } from "@/core/platform/outsideServices";
import {
  trackAmountInput,
  trackMethodBack,
  trackMethodClick,
  trackPaymentPageClose,
} from "./walletEvents";

const velmo = { name: "velmo", displayName: "Velmo Wallet" };

test.each([
  ["deposit", ["deposit_predefined_amount_edit", "deposit_sum_input"]],
  ["withdrawal", ["withdraw_amount_input"]],
] as const)("typing the amount of a %s tells what it came to, once", (direction, names) => {
  // Collects the events in the order in which they reach the service.
  const logged: [string, EventParameters][] = [];
  const logEvent = (name: string, parameters: EventParameters) => logged.push([name, parameters]);
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });
  for (const amount of ["1", "12", "125"]) trackAmountInput(direction, velmo, amount);
  // Lets the debounce delay run out on the mocked clock; until then the event with the amount is
  // still waiting.
  vi.advanceTimersByTime(5000);
  // The edit event of a deposit isn't debounced and comes with each of the three inputs, so
  // repeated names are dropped before comparing.
  expect([...new Set(logged.map(([name]) => name))]).toEqual(names);
  expect(logged.filter(([, { amount }]) => amount)).toMatchObject([
    [names.at(-1), { amount: "125" }],
  ]);
});

test("Pix has names of its own, and each direction its own words", () => {
  const click = vi.spyOn(analyticsTracker, "trackClick").mockImplementation(() => {});
  for (const method of [{ name: "pix", displayName: "Pix" }, velmo]) {
    trackMethodClick("withdrawal", method);
    trackMethodBack("deposit", method);
    trackPaymentPageClose("deposit", method);
  }
  // Ids of clicks and closings contain the display name, those of the back button the internal
  // name: "Pix_close_btn", but "pix_back_btn".
  expect(click.mock.calls.map(([{ id, name, screen }]) => [id, name, screen?.name])).toEqual([
    ["withdrawal_provider_Pix_btn", "Pix", "withdrawal_method_list"],
    ["pix_back_btn", "Pix Back", "dep_method_pix"],
    ["Pix_close_btn", "Pix Close", "deposit_payment_Pix"],
    ["withdrawal_provider_Velmo Wallet_btn", "Velmo Wallet", "withdrawal_method_list"],
    ["velmo_back_btn", "Back", "dep_method_velmo"],
    ["Velmo Wallet_close_btn", "Close", "deposit_payment_Velmo Wallet"],
  ]);
  click.mockRestore();
});
