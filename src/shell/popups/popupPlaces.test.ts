/*
 * Checks the popup places of pages for which the name alone doesn't settle them: the sport page
 * depends on a stored index, web pages on their address.
 */
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { navigationValues } from "@/core/navigation/navigationValues";
import { openPage } from "@/core/navigation/openPage";
import { openGameStatistics } from "@/features/sport/event/openGameStatistics";
import { watchPages } from "~tests/watchPages";
import { openStatistics } from "../drawer/openStatistics";
import { popupPlacesOf } from "./popupPlaces";

test("the sport page has the popups of the games that it shows", () => {
  const places = () => popupPlacesOf({ name: "SportPage", arguments: undefined });
  expect(places()).toEqual(["live"]);
  // Nothing in this test has set the index before, so the first check covers the default, which is
  // live. Only index 1 means prematch.
  navigationValues.setValue("sportIndex", { index: 1 });
  expect(places()).toEqual(["pre_match"]);
});

test("of all web pages, those with statistics have popups", () => {
  setSiteConfigJson({ partner: { base_url: { android: "site.test" } } });
  const pages = watchPages();
  openStatistics();
  openGameStatistics(17);
  // Ends in the same number as the game above: digits at the end don't suffice, the rest of the
  // address must match too.
  openPage("AppWebPage", { title: "Help", url: "https://help.site.test/17" });
  const places = pages.opened.map((page) => popupPlacesOf(page));
  expect(places).toEqual([["statistics"], ["statistics"], []]);
});
