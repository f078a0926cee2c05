/*
 * Checks that a slip with one staked selection yields one announcement, with the outcome's name
 * and price but without the teams.
 */
import { expect, test } from "vitest";
import { OddsFormatter } from "@/core/formats/OddsFormatter";
import { setTexts } from "@/core/localization/translate";
import { changeModes } from "@/features/settings/UserSettingsController";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import en from "../../texts/en.json";
import { spokenPrices } from "./spokenPrices";

test("a price is announced with its outcome alone: the button waits until all is said", () => {
  setTexts(en);
  const betslip = openBetslip(new FakeBackend());
  betslip.picks.add(selectionOf(1, { name: "Draw", team1Name: "Kites", team2Name: "Owls" }));
  // spokenPrices skips cards that aren't valid, so the card gets a stake first.
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "10");
  const odds = new OddsFormatter({ oddsFormat: 0, ladder: new Map(), priceDecimals: 2 });
  const prices = spokenPrices(betslip.cards.list, changeModes.askAlways, odds);
  // The texts are functions, translated only when called, which is why setTexts comes first.
  expect(prices.map(({ text }) => text())).toEqual(["Draw is down to 2.00"]);
  betslip.dispose();
});
