/*
 * Follows one controller through a failed answer, a good one, an empty one, and a stop and restart
 * of the watching, with `fetch` stubbed and time moved by hand. The steps build on each other, so
 * their order matters.
 */
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { ExchangePairsController } from "./ExchangePairsController";

afterEach(() => vi.unstubAllGlobals());

test("prices are polled while they're visible, and outlive a failure", async () => {
  const media_url = { android: "https://media.test" };
  setSiteConfigJson({ cms: { media_url }, features: { multiwallet: { enabled: true } } });
  // Read at each request, so reassigning it changes the next answer.
  let answer: () => Response = () => new Response("", { status: 500 });
  const fetch = vi.fn(async (_url: string) => answer());
  vi.stubGlobal("fetch", fetch);
  const rates = new ExchangePairsController();
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

  let dispose = rates.watch();
  await pass(1);
  expect([rates.status, rates.pairs]).toEqual(["loaded", []]);
  // A missing price is expected to read as 0, and the expected list ends before the entry whose
  // price isn't a number, so "eth/usdt" after it is left out too.
  const entities = [
    { pair_id: "7", pair_name: "kzq/usdt", last_price: "0.0445" },
    { pair_name: "btc/usdt" },
    { pair_name: "xyz/usdt", last_price: "soon" },
    { pair_name: "eth/usdt", last_price: "1" },
  ];
  answer = () => new Response(JSON.stringify({ response: { entities } }));
  await pass(10_000);
  const prices = () => rates.pairs.map(({ pairName, lastPrice }) => `${pairName} ${lastPrice}`);
  expect(prices()).toEqual(["kzq/usdt 0.0445", "btc/usdt 0"]);

  answer = () => new Response("{}");
  await pass(10_000);
  expect(prices()).toHaveLength(2);
  dispose();
  await pass(60_000);
  // The three are the failed, the full and the empty answer; the minute after `dispose` adds none.
  expect(fetch).toHaveBeenCalledTimes(3);
  dispose = rates.watch();
  await pass(1);
  expect(fetch.mock.calls.at(-1)?.[0]).toMatch(/^https:\/\/media\.test\/content\/marketdepthbtcav/);
  dispose();
  rates.dispose();
});
