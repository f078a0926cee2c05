/*
 * Switches on three coupon tabs in the site's config and checks the resulting filter options: the
 * entry for all kinds leads, four kinds follow in the expected order, and no label occurs twice.
 */
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { dudTypeFilterOptions } from "./dudTypeFilterOptions";

test("the kinds of bets that the site offers, each once and as cards name them", () => {
  const on = { enabled: true };
  const coupon_tabs = { complex_tab: on, single_tab: on, multiple_tab: on };
  setSiteConfigJson({ betting_options: { coupon_tabs } });
  const options = dudTypeFilterOptions();
  const labels = options.map(({ label }) => label);
  const firstNames = labels.slice(0, 5).map((label) => label.split(".").at(-1));
  expect(firstNames).toEqual(["TYPES_ALL", "SINGLE", "MULTIPLE", "SYSTEM", "CHAIN"]);
  expect(new Set(labels).size).toBe(labels.length);
});
