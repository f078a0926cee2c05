/*
 * Runs the menu's player panel with real session, avatar, loyalty and incognito controllers on top
 * of a fake backend and phone. renderWidget logs player 7 in, answers the profile and rate
 * requests, and hands back a reader for the panel's text and a function that ends the session. The
 * tests then vary profile, balance rows and rate, and compare the text.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { moneyOnHold } from "@/core/session/moneyOnHold";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { LoyaltyBenefitsController } from "@/features/loyalty/LoyaltyBenefitsController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { AvatarController } from "../AvatarController";
import { UserWidget } from "./UserWidget";

/**
 * The frozen 30 is part of the balance of 100. Counted as free, it is also added to the bonus row:
 * 5 + 30 = 35. Set apart, it leaves 100 - 30 = 70 in the balance, 5 in the bonus row and 30 in its
 * own.
 */
const money = { balance: 100, frozen_balance: 30, bonus_balance: 5, currency: "EUR" };
const player = { id: 7, first_name: "Anna", last_name: "Kestrin" };

const features = { bonuses: { loyalty_program: { version: { new: { enabled: true } } } } };
const level = { id: 4, alias: "II", order: 1, minPoint: 0, maxPoint: 100 };
const names = { alias: "Old Gold", title: "Old Gold", src: "", levelColor: "" };
const groups = [{ id: 1, order: 1, ...names, items: [level], first: level, last: level }];
/**
 * Never reports a change: the revision stays 0, and addListener returns an unsubscribe function
 * that does nothing.
 */
const audience = { revision: 0, addListener: () => () => undefined };

/** Renders the panel for a player with this profile. */
function renderWidget(profile: JsonObject, balances: JsonObject = {}, rate = 0) {
  // Config and user id come before the controllers and the render, which depend on them. The id
  // must match the key 7 under which the profile is answered below.
  setSiteConfigJson({ balances, features });
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  session.start();
  session.reloadUserInfo();
  backend.answer("GETUSERINFO", { data: { profile: { 7: { ...player, ...profile } } } });
  backend.answer("GET_RATES", {
    details: { currencies: [{ currency: "KZQ", amount: rate, fiat: false }] },
  });
  const avatars = new AvatarController(preferences, async () => []);
  const loyalty = new LoyaltyBenefitsController(
    backend,
    session,
    audience,
    () => () => undefined,
    async () => groups,
  );
  loyalty.start();
  const controllers = [session, avatars, loyalty, new IncognitoController()];
  const view = renderWith(controllers, <UserWidget />);
  return { text: () => view.container.textContent, end: () => session.dispose() };
}

test("one tap hides name and money, but not the number that the support asks for", () => {
  const { text, end } = renderWidget(money, { bonus: { enabled: true } });
  expect(text()).toMatch(/Anna Kestrin.*100\.00.*35\.00/);
  fireEvent.click(screen.getByRole("switch"));
  expect(text()).not.toMatch(/Anna|Kestrin|\.00/);
  // getByTestId throws if nothing matches, so this bare call is the check that the player's number
  // stays visible.
  screen.getByTestId("UserWidget_ID_7");
  fireEvent.click(screen.getByRole("switch"));
  expect(text()).toMatch(/Anna Kestrin.*100\.00/);
  // The panel is still mounted when the session ends, so act is needed to apply the updates this
  // may cause.
  act(end);
});

test("money on hold counts as free until the site's editors take it off, whether it has a row or not", () => {
  const { text, end } = renderWidget(money, {
    bonus: { enabled: true },
    frozen: { enabled: true },
  });
  expect(text()).toMatch(/BALANCE100\.00.*BONUS_BALANCE35\.00.*FROZEN_DEPOSIT0\.00/);
  // act applies the change to the panel before the next line reads its text.
  act(() => moneyOnHold.setApart(true));
  expect(text()).toMatch(/BALANCE70\.00.*BONUS_BALANCE5\.00.*FROZEN_DEPOSIT30\.00/);
  act(end);
});

// A balance of 100 at a rate of 0.5 gives 50.00. The last case keeps that rate, but it belongs to
// KZQ and the player's money is in EUR.
test.each([
  ["a token has its worth in dollars beside it", "KZQ", 0.5, true],
  ["a token without a rate has none", "KZQ", 0, false],
  ["other money has none", "EUR", 0.5, false],
])("%s", (_, currency, rate, isShown) => {
  const { text, end } = renderWidget({ ...money, currency }, {}, rate);
  expect(text()?.includes("≈ 50.00 $")).toBe(isShown);
  act(end);
});

// Level 4 has the alias II in the group Old Gold, hence "Old Gold II". 0 stands for no level and
// falls back to the first one, while 9 matches nothing, so there is no label.
test.each([
  ["a level has its group's name and its own", 4, "Old Gold II"],
  ["who has none yet stands on the first", 0, "Old Gold II"],
  ["a level that is in no group has no name", 9, undefined],
])("%s", async (_, loyalty_level_id, name) => {
  const { end } = renderWidget({ ...money, loyalty_level_id });
  // The loyalty groups arrive through a promise. Without this pause the label would be looked for
  // before they are there.
  await act(async () => undefined);
  expect(screen.queryByTestId("LoyaltyLabel_Text")?.textContent).toBe(name);
  act(end);
});
