/*
 * Checks how the prices of placed bets are written, from the raw JSON to the text on the screen.
 * Each test renders a bet's selections and its total with a formatter of its own, then compares
 * all the prices found, in the order of the page.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { readDudRecord } from "@/core/bets/readDudRecord";
import { OddsFormatter, oddsFormats } from "@/core/formats/OddsFormatter";
import { OddsFormatterProvider } from "@/core/formats/useOddsFormatter";
import { placedBet, placedEvent } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import { DudBuilderDudCard } from "./DudBuilderDudCard";
import { DudInfo } from "./DudInfo";
import { PlacedSelections } from "./PlacedSelections";

function findPrices(format: keyof typeof oddsFormats, told: JsonObject) {
  const ladder = new Map([
    [2, "1/1"],
    [34, "33/1"],
  ]);
  const bet = readDudRecord(placedBet(1, told));
  const odds = new OddsFormatter({ oddsFormat: oddsFormats[format], ladder, priceDecimals: 2 });
  renderWith(
    [],
    <OddsFormatterProvider value={odds}>
      {bet.dudBuilderDetails ? <DudBuilderDudCard bet={bet} /> : <PlacedSelections bet={bet} />}
      <DudInfo amounts={[]} odds={bet.odds} />
    </OddsFormatterProvider>,
  );
  // Matches signed American odds such as "+625" and fractions such as "72.5/1", but not plain
  // decimals. It throws if there is no price at all.
  return screen.getAllByText(/^([+-]\d+(\.\d+)?|[\d.]+\/\d+)$/).map((one) => one.textContent);
}

test("a placed bet's total price is exact, and those of its outcomes are on the list", () => {
  const events = [placedEvent(1, { coeficient: 35 }), placedEvent(2, { coeficient: 2.1 })];
  // An outcome's price goes by the ladder: 35 reads "33/1" and 2.1 reads "1/1". The total, 35 ×
  // 2.1 = 73.5, isn't on it and reads "72.5/1".
  expect(findPrices("fractional", { type: 2, k: 73.5, events })).toEqual(["33/1", "1/1", "72.5/1"]);
});

test.each([
  [625, "+625"],
  [-150, "-150"],
])("American odds of %d in a bet builder's bet read %s", (american_price, text) => {
  const dud_details = { fixture: "", price_details: { american_price } };
  // With a total of 0, `DudInfo` shows no price, so the card's is the only one. Odds of -150 equal
  // 1.666…; taken from the rounded 1.67, they would read -149.
  expect(findPrices("american", { type: 51, k: 0, dud_details })).toEqual([text]);
});
