/*
 * Checks how the table of fractional odds is loaded, retried and used for writing prices. The
 * setup leaves one request open, which a test answers, refuses or fails. Time is advanced by hand
 * to measure the pauses between retries.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { oddsFormats } from "@/core/formats/OddsFormatter";
import { FakeBackend } from "~tests/FakeBackend";
import { PermissibleOddsController } from "./PermissibleOddsController";

const rid = "GET_PERMISSIBLE_ODDS";
const step = (Price: number, Numerator: number, Denominator: number) => ({
  Price,
  Numerator,
  Denominator,
});

let backend: FakeBackend;
let odds: PermissibleOddsController;

beforeEach(async () => {
  backend = new FakeBackend();
  odds = new PermissibleOddsController(backend, async () => undefined);
  // `connect` resolves at once here, so the first request has been sent when this returns.
  await odds.start();
  odds.setOddsFormat(oddsFormats.fractional);
});

afterEach(() => odds.dispose());

test("prices are decimal until the fractions are there, which outlast a new session", () => {
  expect(odds.formatter.format(2.5)).toBe("2.50");
  // 2.5 is listed twice and the later entry wins: "3/2", not "6/4". The null is skipped without
  // losing the valid entries.
  const details = [step(1.5, 1, 2), step(2.5, 6, 4), step(2.5, 3, 2), null, { Price: "3" }];
  backend.answer(rid, { details });
  expect([odds.isLoaded, odds.formatter.format(2.5)]).toEqual([true, "3/2"]);

  backend.takeSent();
  backend.reconnect();
  expect(backend.takeSent()).toEqual([{ command: "get_permissible_odds", params: {}, rid }]);
  expect([odds.isLoaded, odds.formatter.format(2.5)]).toEqual([false, "3/2"]);
});

test("retries back off for longer each time the backend refuses", () => {
  backend.takeSent();
  const sentWithin = (ms: number) => {
    vi.advanceTimersByTime(ms);
    return backend.takeSent().length;
  };
  backend.refuse(rid);
  expect([sentWithin(2999), sentWithin(1)]).toEqual([0, 1]);
  // An answer whose details aren't a list counts as a refusal, so the pause doubles from 3000 to
  // 6000 ms.
  backend.answer(rid, { details: "none" });
  expect([sentWithin(5999), sentWithin(1)]).toEqual([0, 1]);
  backend.fail(rid);
  // A request that was never sent sets no timer; the next session loads again.
  expect(sentWithin(60_000)).toBe(0);
});

test("prices re-render only when they are written differently", () => {
  odds.setOddsFormat(oddsFormats.american);
  const { formatter } = odds;
  backend.answer(rid, { details: [step(1.5, 1, 2)] });
  // American odds don't use the table, so its arrival must leave the same formatter object in
  // place.
  expect(odds.formatter).toBe(formatter);
  setPartnerConfig({ ...defaultPartnerConfig, priceDecimals: 3 });
  // The new session makes the controller read the number of decimals again.
  backend.reconnect();
  odds.setOddsFormat(oddsFormats.decimal);
  expect(odds.formatter.format(1.875)).toBe("1.875");
});
