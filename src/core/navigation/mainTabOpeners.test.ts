/*
 * Calls the tab openers under several site settings and compares the pages that they open.
 */
import { expect, test } from "vitest";
import { watchPages } from "~tests/watchPages";
import { setSiteConfigJson } from "../config/siteConfig";
import { mainTabs } from "./MainTabsService";
import {
  openCasinoLiveTab,
  openCasinoSlotsTab,
  openGamesTab,
  openSportLiveTab,
} from "./mainTabOpeners";

const on = { enabled: true };

test("sport and casino without a main tab open as pages, if the site has them", () => {
  const { opened } = watchPages();
  const openAll = () => {
    for (const open of [openSportLiveTab, openCasinoSlotsTab, openCasinoLiveTab, openGamesTab])
      open();
    // Emptying the list makes each call report only its own pages.
    return opened.splice(0).map(({ name }) => name);
  };
  mainTabs.tabs = ["top"];
  setSiteConfigJson({ casino: on });
  expect(openAll()).toEqual(["SportPage"]);
  setSiteConfigJson({ casino: { ...on, pages: { live_casino: on } } });
  expect(openAll()).toEqual(["SportPage", "CasinoPage", "CasinoPage"]);
  // `slots` stands in for both casino tabs, but `live` falls back only to `sport`, not `prematch`,
  // so sport still opens as a page.
  mainTabs.tabs = ["top", "prematch", "slots"];
  expect(openAll()).toEqual(["SportPage"]);
});
