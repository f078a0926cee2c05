/*
 * Checks which cells a menu item turns into, and what a tap on one does. Most tests go through
 * `cellsOf`, which reads the kind from the props of the unrendered element, so they compare title
 * keys instead of translated text. Only the last test renders a button. The build's settings are a
 * shared object that one test changes, hence the reset after each.
 */
import { fireEvent, screen } from "@testing-library/react";
import type { ReactElement } from "react";
import { afterEach, expect, test, vi } from "vitest";
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import type { JsonObject } from "@/core/backend/protocol";
import { buildSettings } from "@/core/config/buildSettings";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { cmsMenuItem } from "@/core/content/CMSMenuModel";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { renderWith } from "~tests/renderWith";
import type { ChapterKind } from "./ChapterKind";
import { itemCells } from "./menuCells";

/**
 * Read once at load, before a test can change it.
 */
const isMoneyUsual = buildSettings.realMoneyGamingEnabled;
afterEach(() => {
  buildSettings.realMoneyGamingEnabled = isMoneyUsual;
});

/** Returns the default title of each button for a menu item, or its icon if it has no title. */
function cellsOf(item: JsonObject, { isNarrow = true, place = "top" } = {}) {
  // The content of a narrow cell is a `KindButton` element, which makes the cast hold. Wide cells
  // hold other components and are answered before it.
  return itemCells(cmsMenuItem(item, "item"), "0", place, isNarrow).map(({ isWide, content }) => {
    if (isWide) return "a line for itself";
    const { kind } = (content as ReactElement<{ kind: ChapterKind }>).props;
    return kind.title || kind.icon;
  });
}

/**
 * Of these four, only the first and the last give a button: a group inside a group has no kind,
 * and "hologram" is no known product.
 */
const games = [
  { type: "game", value: "806666" },
  { type: "group", title: "Carousel", children: [{ type: "game", value: "10" }] },
  { type: "product", value: "hologram" },
  { type: "url", value: "https://a.test/x" },
];

// Each row has a name, an item and the expected cells. "link" and "casino" are icons of the
// general kinds, which have no title; an empty list means that the item is left out.
test.each<[string, JsonObject, readonly string[]]>([
  ["a link by a part of it", { type: "url", value: "/en/VIP-club" }, ["TOP.VIP_BUTTON"]],
  [
    "the first part that fits",
    { type: "url", value: "/en/blog/vip" },
    ["GAMES.GAMES_CHAPTERS.BLOG"],
  ],
  ["another competition", { type: "url", value: "/competition/18550" }, ["link"]],
  ["a game by its whole id", { type: "game", value: "806666 " }, ["casino"]],
  ["no product by a part", { type: "product", value: "pokers" }, []],
  ["nothing that only looks like one", { type: "product", value: "constructor" }, []],
  ["jackpots on a site without", { type: "product", value: "jackpots" }, []],
  ["a type to come", { type: "hologram", value: "1" }, []],
  ["a carousel", { type: "group", title: "Top carousel", children: games }, ["a line for itself"]],
  ["a carousel of nothing", { type: "group", title: "Carousel", children: [] }, []],
  ["another group", { type: "group", title: "Top", children: games }, []],
])("%s", (_, item, cells) => {
  expect(cellsOf(item)).toEqual(cells);
});

// The title is matched regardless of case, as "Carousel", "Top carousel" and "CAROUSEL" show.
test("on wide screens a carousel's buttons stand among the others", () => {
  const item = { type: "group", title: "CAROUSEL", children: games };
  expect(cellsOf(item, { isNarrow: false })).toEqual(["TOP.AVIATOR_BUTTON", "link"]);
});

test("builds without real money have no buttons for games", () => {
  buildSettings.realMoneyGamingEnabled = false;
  const products = ["poker", "e_sports", "sport_tournaments"];
  // A function, since the same items are looked at before and after the site's configuration
  // changes.
  const shown = () => products.flatMap((value) => cellsOf({ type: "product", value }));
  expect(shown()).toEqual(["TOP.ESPORT_BUTTON"]);
  setSiteConfigJson({ features: { tournaments: { enabled: true } } });
  expect(shown()).toEqual(["TOP.ESPORT_BUTTON", "TOP.SPORT_TOURNAMENTS_BUTTON"]);
});

test("without a casino, no jackpots lead there", () => {
  const count = (enabled: boolean) => {
    setSiteConfigJson({ jackpot: { enabled: true }, casino: { enabled } });
    return cellsOf({ type: "product", value: "jackpots" }).length;
  };
  // Compares the two counts because the card for the good cause may add a cell to both, depending
  // on the brand.
  expect(count(true) - count(false)).toBe(1);
});

test("a guest's tap is counted, and leads to the login", () => {
  const [cell] = itemCells(
    cmsMenuItem({ type: "product", value: "poker", title: "Cards" }, "item"),
    "0",
    "top",
    true,
  );
  const track = vi.spyOn(analyticsTracker, "trackClick");
  renderWith([], cell?.content);
  fireEvent.click(screen.getByRole("button", { name: "Cards" }));
  // The lists must match in length, so this also proves that the tap was counted exactly once.
  expect(track.mock.calls).toMatchObject([[{ id: "cms_button" }]]);
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual([
    "FUATURE_UNLOGIN_BLOCKED_ALERT.TITLE",
  ]);
});
