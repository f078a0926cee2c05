/*
 * Checks which rows the menu shows for the site's switches, and that the sport row counts its
 * bonuses. The config is set before the menu renders, because the menu reads it while rendering.
 * The sport bonuses are answered afterwards, so the count has to appear in a menu that is already
 * there.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { renderWith } from "~tests/renderWith";
import { BonusesMenu } from "./BonusesMenu";

const empty = "BONUSES_PAGE.EMPTY_PAGE.TITLE";
const tabs = { sport: "BONUSES.TABS.SPORTSBOOK", casino: "BONUSES.TABS.CASINO_BONUSES" };

test.each<[switches: readonly string[], hasCasino: boolean, shown: readonly string[]]>([
  [["sport_bonuses", "casino_bonuses"], true, [tabs.sport, tabs.casino]],
  [["sport_bonuses", "casino_bonuses"], false, [tabs.sport]],
  // A site that only has bonuses for the casino, but no casino.
  [["casino_bonuses", "freespins", "loyalty_program"], false, [empty]],
  [["nft_vimbo"], true, ["BONUSES.TABS.NFT_REWARDS", empty]],
])("a site with %j, casino %s, shows %j", (switches, hasCasino, shown) => {
  const on = Object.fromEntries(switches.map((name) => [name, { enabled: true }]));
  setSiteConfigJson({ casino: { enabled: hasCasino }, features: { bonuses: on } });
  const backend = new FakeBackend();
  const bonuses = createBonuses(backend);
  renderWith([bonuses], <BonusesMenu />);
  // `filter` keeps this order, so the expected texts of a case must be listed in the same one.
  const known = [...Object.values(tabs), "BONUSES.TABS.NFT_REWARDS", empty];
  expect(known.filter((text) => screen.queryByText(text))).toEqual(shown);

  act(() => {
    bonuses.sportBonuses.load();
    backend.answer("GET_SPORT_BOOKS", { bonuses: [{ bonus_type: 6 }, { bonus_type: 9 }] });
  });
  // Two bonuses were answered, so a "2" is expected exactly in the cases that show the sport row.
  expect(screen.queryByText("2") !== null).toBe(shown.includes(tabs.sport));
  act(() => bonuses.dispose());
});
