/*
 * Checks which way round the form states the exchange rate: points for a unit of money, or money
 * for a point. The rate passes through parseLoyaltyInfo first.
 */
import { screen } from "@testing-library/react";
import { test } from "vitest";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { LoyaltyController } from "../../LoyaltyController";
import { parseLoyaltyInfo } from "../../LoyaltyInfo";
import { PointsExchangeForm } from "./PointsExchangeForm";

// At 0.004 points for a euro, one point brings 1 / 0.004 = 250 euros; at 100 points, the sum stays
// at one euro.
test.each([
  [100, "RATE", "1.00 €"],
  [0.004, "RATE_OF_ONE", "250.00 €"],
])("where %d points bring one unit of money, players read %s: %s", (rate, name, amount) => {
  setCurrentCurrency("EUR");
  const LoyaltyRates = [{ CurrencyId: "EUR", ConversionRate: rate }];
  const info = parseLoyaltyInfo({ data: { details: { LoyaltyRates } } });
  const audience = { revision: 0, addListener: () => () => undefined };
  const loyalty = new LoyaltyController(new FakeBackend(), new FakePlayer(), audience, () => {});
  renderWith([loyalty], <PointsExchangeForm info={info} text="" onChanged={() => undefined} />);
  // getByText throws when it finds nothing, so these two calls are the assertions.
  screen.getByText(`LOYALTY_PROGRAM.EXCHANGE_PAGE.${name}`);
  screen.getByText(amount);
  loyalty.dispose();
});
