/*
 * Checks two texts: the countdown to a race's start and the each-way terms. The expected words are
 * parts of text keys, so the tests rely on `translate` giving back the key here.
 */
import { expect, test, vi } from "vitest";
import { siteConfig } from "@/core/config/siteConfig";
import { readMarketModel } from "@/core/sport/MarketModel";
import { eachWayTermsText } from "./eachWayTerms";
import { timeToStartText } from "./timeToStartText";

/** Shortens the text keys by what they have in common. */
const short = (text: string) => text.replace(/(?:[A-Z_]+\.)*([A-Z_]+)\.TITLE/g, "$1");

test.each([
  [0, "TIME_PASSED"],
  [30, ""],
  [240, "4 MIN"],
  [3700, "1 HOUR 1 MIN"],
  [7200, "2 HOURS 0 MIN"],
])("a race in %i seconds starts in %j", (seconds, expected) => {
  // The clock stands at 1,000,000 ms, which is second 1000. With 3700 seconds left, one hour
  // leaves 100 seconds, hence 1 minute.
  vi.setSystemTime(1_000_000);
  expect(short(timeToStartText(1000 + seconds))).toBe(expected);
});

/**
 * General terms of 3 places at 1/5, with manual ones for a single partner. Another partner's entry
 * must leave the general terms in force.
 */
const manual = (partnerId: number, places = 4) => ({
  EachWayPlace: 3,
  EachWayK: 5,
  ManualTerms: [{ PartnerId: partnerId, ManualEachWayPlace: places, ManualEachWayK: places }],
});

test.each([
  [{ EachWayPlace: 3, EachWayK: 5 }, "EACH_WAY: 1/5 ODDS 3 PLACES"],
  [{ EachWayPlace: 3 }, ""],
  [{ EachWayPlace: 1, EachWayK: 1 }, "WIN_ONLY"],
  [manual(siteConfig().partner.id), "EXTRA_PLACES | EACH_WAY: 1/4 ODDS 4 PLACES"],
  [manual(siteConfig().partner.id, 1), "WIN_ONLY"],
  [manual(siteConfig().partner.id + 1), "EACH_WAY: 1/5 ODDS 3 PLACES"],
])("the terms %j read %j", (extra_info, expected) => {
  expect(short(eachWayTermsText(readMarketModel({ extra_info }, 1, []).eachWayTerms))).toBe(
    expected,
  );
});
