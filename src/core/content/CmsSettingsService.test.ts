/*
 * Runs the settings service on an `HttpClient` whose transport is a function in the test, so that
 * parsing, storing and retrying are checked without a network. The parsing tests pass a document
 * through the helper `load` and compare the settings that come out. The retry tests use a mock
 * transport instead, move the fake clock forward and count the calls. The site config is set anew
 * before each test, because image addresses depend on it.
 */
import { Decimal } from "decimal.js";
import { beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { moneyOnHold } from "@/core/session/moneyOnHold";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { CmsSettingsService } from "./CmsSettingsService";

/**
 * Gives `undefined` after an unusable answer, since the service catches the error instead of
 * rejecting.
 */
async function load(data: unknown) {
  const http = new HttpClient([async ({ url }) => ({ status: 200, data, url })]);
  const service = new CmsSettingsService(http);
  await service.load();
  return service.settings;
}

beforeEach(() => {
  const cms = { media_url: { android: "https://media.test/x-" } };
  setSiteConfig(parseSiteConfig({ cms }));
});

test("an empty document switches everything off", async () => {
  expect(await load({})).toEqual({
    footer: { showSeparatelyBonuses: false, showRegulationMessageInPopup: false, licences: [] },
    sportsbook: { sportDraw: undefined },
    casino: { enableExchangeShopInLoyalty: false },
    payment: { paymentMethodTaxMaps: { deposit: [], withdraw: [] } },
    legitimuz: { enableRequestGeolocation: undefined, apiUrl: undefined, token: undefined },
  });
});

test("a full document is parsed", async () => {
  // `app` and `footer` disagree on purpose: `app` wins, so the switch must end up true.
  const settings = await load({
    app: { showSeparatelyBonuses: true, promotions: { showRegulationMessageInPopup: true } },
    footer: { showSeparatelyBonuses: false },
    sportsbook: { dudHistory: { sportDraw: { enabled: true } } },
    payment: { paymentMethodTaxMaps: { deposit: [{ id: 7, taxes: { EUR: 5 } }] } },
    legitimuz: { apiUrl: "https://check.test" },
  });
  expect(settings).toMatchObject({
    footer: { showSeparatelyBonuses: true, showRegulationMessageInPopup: true },
    sportsbook: { sportDraw: { enabled: true } },
    legitimuz: { apiUrl: "https://check.test" },
  });
  expect(settings?.payment.paymentMethodTaxMaps.deposit).toEqual([
    { id: 7, taxes: new Map([["EUR", new Decimal(5)]]) },
  ]);
});

/**
 * What an entry without a type or link becomes in a plain list.
 */
const image = { type: "image", isPayment: false };
const deposit = "/?page=deposit";

// The same deposit link counts as a payment in a group's `config`, but not in a plain list.
// Entries that aren't objects, such as 7, and groups that aren't lists, such as "none", are
// dropped. An empty `license` still takes precedence over `licences`.
test.each<[string, JsonObject, unknown[]]>([
  [
    "plain lists",
    {
      license: [{ imageSrc: "a.png" }],
      partnerships: [{ imageSrc: "b.png", type: "TEXT", link: deposit }],
    },
    [
      { ...image, src: "https://media.test/x-a.png" },
      { type: "text", src: "https://media.test/x-b.png", href: deposit, isPayment: false },
    ],
  ],
  [
    "groups",
    { licences: [[{ type: "CUSTOM", config: { src: "a", href: deposit } }, 7], "none", [{}]] },
    [
      { type: "image", src: "a", href: deposit, isPayment: true },
      { type: "unknown", isPayment: false },
    ],
  ],
  ["an empty list beside groups", { license: [], licences: [[{ type: "text" }]] }, []],
])("licences in %s", async (_case, footer, licences) => {
  expect((await load({ footer }))?.footer.licences).toEqual(licences);
});

test("an invalid answer leaves the settings as they were", async () => {
  // An array isn't a JSON object, so the service throws before it parses or assigns anything.
  expect(await load([])).toBeUndefined();
});

test("an invalid setting doesn't fail the others", async () => {
  const taxes = [
    { id: 7, taxes: { EUR: 5 } },
    { id: 8, taxes: "5 %" },
  ];
  const settings = await load({
    app: { showSeparatelyBonuses: true, license: [{ link: "/" }, { imageSrc: "a.png" }] },
    casino: { enableExchangeShopInLoyalty: "true" },
    payment: { paymentMethodTaxMaps: { deposit: taxes } },
  });
  expect(settings).toMatchObject({
    footer: { showSeparatelyBonuses: true, licences: [{ src: "https://media.test/x-a.png" }] },
    casino: { enableExchangeShopInLoyalty: false },
    payment: { paymentMethodTaxMaps: { deposit: [{ id: 7 }] } },
  });
  // One report for each invalid value: the licence without an image, the string "true" and the
  // taxes "5 %".
  expect(takeErrors()).toHaveLength(3);
});

test("the next start knows at once whether money on hold is free, and no other setting", async () => {
  const phone = new FakePhone();
  // True comes first, so the second round also proves that a stored value is overwritten.
  for (const showSeparatelyBonuses of [true, false]) {
    moneyOnHold.keepIn(phone.preferences);
    await load({ app: { showSeparatelyBonuses }, legitimuz: { token: "secret" } });
    // A single entry is stored, so the token can't have got an entry of its own.
    expect(phone.stored.size).toBe(1);
    // Letting go of the preferences and taking them up again stands in for a restart.
    moneyOnHold.keepIn();
    moneyOnHold.keepIn(phone.preferences);
    expect(moneyOnHold.isApart).toBe(showSeparatelyBonuses);
  }
});

test("a failed request is retried until the service answers", async () => {
  const answer = vi.fn(async ({ url }: { url: string }) => ({ status: 200, data: {}, url }));
  // Both rejections are an `HttpError`, with or without a status: other errors cause no retry.
  answer.mockRejectedValueOnce(new HttpError("busy", 503)).mockRejectedValueOnce(new HttpError(""));
  const service = new CmsSettingsService(new HttpClient([answer]));
  await service.load();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(service.settings).toBeUndefined();
  await vi.advanceTimersByTimeAsync(90_000);
  // Two rejections and one answer make three calls; success schedules no further one.
  expect([service.settings !== undefined, answer.mock.calls.length]).toEqual([true, 3]);
});

test("a service that has nothing for this brand is retried with a growing backoff", async () => {
  const answer = vi.fn().mockRejectedValue(new HttpError("none", 404));
  const service = new CmsSettingsService(new HttpClient([answer]));
  await service.load();
  await vi.advanceTimersByTimeAsync(24 * 3_600_000);
  // Fewer than 100 calls in 86,400 seconds means over 14 minutes between them on average.
  expect(answer.mock.calls.length).toBeLessThan(100);
  // The mock never stops rejecting, so a retry is still pending here.
  service.dispose();
});
