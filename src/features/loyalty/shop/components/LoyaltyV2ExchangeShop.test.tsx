/*
 * Checks that casino items leave the shop when the site has no casino. The items are put straight
 * into the controller's resource, so the test needs no answer from the backend.
 */
import { act, screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { LoyaltyController } from "../../LoyaltyController";
import { LoyaltyV2ExchangeShop } from "./LoyaltyV2ExchangeShop";

test.each([
  [true, ["Free spins", "Scarf"]],
  [false, ["Scarf"]],
])("what the shop sells to a player, casino on: %s", (enabled, titles) => {
  setSiteConfigJson({ casino: { enabled } });
  // This audience never changes: it accepts listeners but doesn't call them.
  const audience = { revision: 0, addListener: () => () => undefined };
  const loyalty = new LoyaltyController(new FakeBackend(), new FakePlayer(), audience, () => {});
  const item = { description: "", image: "", price: new Decimal(500) };
  loyalty.shop.items.value = [
    { ...item, id: "1", title: "Free spins", type: "casino" },
    { ...item, id: "2", title: "Scarf", type: "others" },
  ];
  renderWith([loyalty], <LoyaltyV2ExchangeShop place="menu" />);
  // The pattern matches both titles, so an item that should be hidden would turn up in the array
  // and fail the comparison, which checks the order too.
  expect(screen.getAllByText(/Free spins|Scarf/).map((it) => it.textContent)).toEqual(titles);
  // The list measures its rows.
  act(() => vi.advanceTimersByTime(50));
  loyalty.dispose();
});
