/*
 * Follows one outcome through the real betslip and checks which analytics events reach the
 * connected service. It is added, removed, added again from another source, and then bet twice,
 * first refused and then accepted. The steps build on each other, and each check empties the log,
 * so an event that is logged too often or too early fails the next one.
 */
import { expect, test } from "vitest";
import { setAnalyticsUser } from "@/core/analytics/analyticsUser";
import { connectOutsideServices, type EventParameters } from "@/core/platform/outsideServices";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";

test("analytics track an outcome from the tap to the bet, or out of the slip", () => {
  const logged: (readonly [string, EventParameters])[] = [];
  const logEvent = (name: string, parameters: EventParameters) => logged.push([name, parameters]);
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });
  setCurrentUserId("7");
  setAnalyticsUser({ userId: "7", currency: "EUR", gender: "" });
  // Takes out user_id, but the refusal's key with the trailing space is a different one and stays.
  const takeLogged = () => logged.splice(0).map(([name, { user_id: _, ...rest }]) => [name, rest]);

  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const event = { 5: { id: 5, price: 2 } };
  const competition = { 1: { id: 1, game: { 3: { id: 3, market: { 4: { id: 4, event } } } } } };
  const tapped = { eventId: 5, gameId: 3, marketId: 4, price: 2, source: "favorite" };
  const outcome = { market_id: 4, match_id: 3, sport_id: 1, selection_id: 5, is_recomended: 0 };
  const add = () => {
    betslip.toggleSelection(tapped);
    // The outcome's id is the id of the request. Only this answer brings the market and sport that
    // the event reports.
    backend.answer("5", { subid: "s", data: { sport: { 1: { id: 1, competition } } } });
  };

  add();
  expect(takeLogged()).toMatchObject([["dud_add_to_coupon", { ...outcome, place: "favorite" }]]);
  betslip.removeSelection(5);
  // The name is empty because the market in the answer has none.
  expect(takeLogged()).toMatchObject([
    ["remove_from_coupon", { event_id: 5, event_name: "" }],
    ["dud_remove_from_coupon", outcome],
  ]);
  // The player has opened this page from the swipe cards.
  betslip.source = "tinder";
  add();
  // The source of the slip wins over "favorite", which the tapped outcome still carries.
  expect(takeLogged()).toMatchObject([["dud_add_to_coupon", { place: "tinder" }]]);
  const [card] = betslip.cards.list;
  betslip.cards.setCardStake(card!.id, "5");
  betslip.placement.placeBets(betslip.cards.list);
  backend.refuse("CREATE_BETS");
  expect(takeLogged()).toEqual([["dud_error", { error_text: "", "user_id ": "7" }]]);
  // The refused card is still in the slip with its stake, so it can be placed again.
  betslip.placement.placeBets(betslip.cards.list);
  const bet = { dud_id: 9, type: 1, amount: 5, events: [{ selection_id: 5 }] };
  backend.answer("CREATE_BETS", { Data: [bet] });
  // These values come from the backend's answer, not from the card.
  expect(takeLogged()).toMatchObject([["dud", { dud_id: 9, dud_type_id: 1, amount: 5 }]]);
  betslip.dispose();
});
