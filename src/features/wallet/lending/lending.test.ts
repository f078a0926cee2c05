/*
 * Checks how rates are formatted and how markets are fetched, with a stubbed global `fetch` in
 * place of the network.
 */
import { afterEach, expect, test, vi } from "vitest";
import { answerOf } from "~tests/answerOf";
import { fetchLendingMarkets } from "./fetchLendingMarkets";
import { formatLendingRate } from "./formatLendingRate";

afterEach(() => vi.unstubAllGlobals());

// The first rate has 26 digits; without the last 23, "350" is left, and a hundredth of it is 3.5.
// The last has 24 digits, one too few for a number.
test.each([
  [`35${"0".repeat(24)}`, "3.5"],
  [`1${"0".repeat(24)}`, "0.1"],
  ["9".repeat(24), "<0.01"],
])("a rate of %s is %s %%", (rate, shown) => expect(formatLendingRate(rate)).toBe(shown));

test("who pays in could borrow, who is paid could lend; a silent service offers nothing", async () => {
  // Only the first entry is usable: the second has no name, the third is no object.
  const data = [{ "2": "KZQ", apy: 35 }, { apy: "1" }, "none"];
  const fetch = vi.fn(async (_url: string) => new Response(JSON.stringify({ data })));
  vi.stubGlobal("fetch", fetch);
  expect(await answerOf(fetchLendingMarkets("deposit"))).toEqual([{ name: "KZQ", apy: "35" }]);
  // Fails the next call only; its URL is still recorded for the check below.
  fetch.mockRejectedValueOnce(new TypeError("no connection"));
  expect(await answerOf(fetchLendingMarkets("withdrawal"))).toEqual([]);
  const paths = fetch.mock.calls.map(([url]) => url.split("?")[0]);
  expect(paths).toEqual(["/belquor/getter-borrow-markets", "/belquor/getter-supply-markets"]);
});
