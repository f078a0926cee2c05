/*
 * Tests how the content client turns to a default host, fills in classic images and unwraps
 * envelopes, without a network. The transport below notes each URL in `asked` and answers with
 * what the test's `reply` returns, so a test sets `reply`, makes a request and checks the answer
 * and the URLs. The client remembers which catalogues fell back, so each test gets a new one.
 */
import { beforeEach, expect, test } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { CmsClient } from "./CmsClient";
import { cmsGamesUrl, cmsPartnerApiBase } from "./cmsUrls";

/** A status to refuse with, or the answer's body. */
type Reply = number | object | null;

let asked: string[];
let reply: (url: URL) => Reply;

const http = new HttpClient([
  async ({ url, signal }) => {
    // Noted before `reply` runs, so that `reply` can tell from the length which request it is
    // answering.
    asked.push(url);
    const data = reply(new URL(url));
    // Checked after `reply`, because a reply may itself cancel the request.
    if (signal?.aborted) throw new DOMException("cancelled", "AbortError");
    if (typeof data === "number") throw new HttpError("refused", data);
    return { status: 200, data, url };
  },
]);

let cms: CmsClient;

/**
 * The host stands under `android`, the platform that the tests run as. Its http and port differ
 * from the default host's address, so a fallback that kept either would be noticed.
 */
const setBrand = (id: number, host = "http://brand.test:8080") => {
  const cms = { url: { android: host }, media_url: { android: "https://media.test" } };
  setSiteConfig(parseSiteConfig({ partner: { id }, cms }));
};
/**
 * Empties the list, too, so a second call has only the hosts asked since the first.
 */
const hostsAsked = () => asked.splice(0).map((url) => new URL(url).hostname);

beforeEach(() => {
  asked = [];
  cms = new CmsClient(http, "default.test");
  setBrand(4);
});

const games = [{ id: 1 }];
const brandOnly = ["brand.test"];
const both = ["brand.test", "default.test"];

// The columns after the URL are the brand host's reply, the default host's reply, the result and
// the hosts asked. Only a 400 for the catalogue leads to the default host. If that host doesn't
// help, the brand's error counts: 400 and then 500 ends as 400. The look-alike's dots resolve to a
// path ending in "platforms/1x", which merely begins like that of platform 1.
test.each<[string, () => string, Reply, Reply, unknown, string[]]>([
  ["answers itself", cmsGamesUrl, games, 500, games, brandOnly],
  ["refuses, the default host answers", cmsGamesUrl, 400, games, games, both],
  ["refuses, the default host too", cmsGamesUrl, 400, 500, { status: 400 }, both],
  [
    "refuses, the default host has nothing",
    cmsGamesUrl,
    400,
    { success: true },
    { status: 400 },
    both,
  ],
  ["is broken", cmsGamesUrl, 500, games, { status: 500 }, brandOnly],
  ["refuses other content", cmsPartnerApiBase, 400, games, { status: 400 }, brandOnly],
  [
    "refuses a look-alike",
    () => `${cmsGamesUrl()}/../../1x`,
    400,
    games,
    { status: 400 },
    brandOnly,
  ],
])("the brand's host %s", async (_case, url, brand, standard, result, hosts) => {
  reply = ({ hostname }) => (hostname === "brand.test" ? brand : standard);
  // A rejection becomes the answer, so one assertion serves for both results and errors.
  const answer = await cms.fetchCmsJson(url()).catch((error) => error);
  expect(answer).toMatchObject(result as object);
  expect(hostsAsked()).toEqual(hosts);
});

test("the fallback request goes to the default host over https, with the same path and query", async () => {
  reply = ({ hostname }) => (hostname === "brand.test" ? 400 : games);
  await cms.fetchCmsJson(`${cmsGamesUrl()}?a=1`);
  expect(asked[1]).toBe(
    "https://default.test/api/public/v1/eng/casino/partners/4/platforms/1/games?a=1",
  );
});

test("the 64 catalogues that fell back last are requested from the default host at once", async () => {
  reply = ({ hostname }) => (hostname === "brand.test" ? 400 : games);
  const ask = async (partner: number) => {
    setBrand(partner);
    asked = [];
    await cms.fetchCmsJson(cmsGamesUrl());
    return hostsAsked();
  };
  // The 65th fallback exceeds the limit of 64, so partner 1, the oldest, is forgotten.
  for (let partner = 1; partner <= 65; partner += 1) expect(await ask(partner)).toEqual(both);
  // Has to come before partner 1 is asked again: that fallback would push out partner 2, by then
  // the oldest.
  expect(await ask(2)).toEqual(["default.test"]);
  expect(await ask(1)).toEqual(both);
});

test("a brand on the default host has no fallback", async () => {
  setBrand(4, "https://default.test");
  reply = () => 400;
  await expect(cms.fetchCmsJson(cmsGamesUrl())).rejects.toMatchObject({ status: 400 });
  expect(asked).toHaveLength(1);
});

const withImage = { id: 1, src: { icon: "a.png" } };
/**
 * The id is a string here but a number in the modern answers: the two must still be matched.
 */
const classic = { id: "2", icon: { icon_1: "b.png" }, src: null, name: "old" };

// The classic item only fills gaps: id 2 and the name "new" stay, and the icon comes from the old
// answer. If the second request fails, the modern answer is returned as it is.
test.each<[string, Reply, Reply, unknown]>([
  [
    "a list",
    [withImage, { id: 2, name: "new" }],
    [classic],
    [withImage, { ...classic, id: 2, name: "new" }],
  ],
  [
    "a page",
    { data: [{ id: 2 }], total: 1 },
    { data: [classic] },
    { data: [{ id: 2, icon: classic.icon }], total: 1 },
  ],
  ["one item", { id: 2 }, classic, { id: 2, icon: classic.icon }],
  ["a list whose classic images fail", [{ id: 2 }], 500, [{ id: 2 }]],
])("imageless items of %s get their classic images", async (_case, modern, old, result) => {
  reply = ({ searchParams }) => (searchParams.get("use_modern_src") === "1" ? modern : old);
  const answer = await cms.fetchCmsJson(cmsGamesUrl(), { name: "x", use_modern_src: 1 });
  expect(answer).toMatchObject(result as object);
  expect(asked.map((url) => url.split("?")[1])).toEqual([
    "name=x&use_modern_src=1",
    "name=x&use_modern_src=0",
  ]);
});

test.each<[string, Reply, string | number]>([
  ["every item has one", [withImage], 1],
  ["nobody asked for modern ones", [{ id: 2 }], 0],
])("no classic images are loaded when %s", async (_case, answer, useModern) => {
  reply = () => answer;
  expect(await cms.fetchCmsJson(cmsGamesUrl(), { use_modern_src: useModern })).toEqual(answer);
  expect(asked).toHaveLength(1);
});

// Other failures of the second request are absorbed: the brand's error or the imageless list takes
// their place. A cancellation must come through instead.
test.each<[string, Reply]>([
  ["the default host", 400],
  ["classic images", [{ id: 2 }]],
])("a request cancelled while it waits for %s ends as cancelled", async (_case, first) => {
  const page = new AbortController();
  reply = () => {
    if (asked.length === 2) page.abort();
    return asked.length === 1 ? first : games;
  };
  const request = cms.fetchCmsJson(cmsGamesUrl(), { use_modern_src: 1 }, page.signal);
  await expect(request).rejects.toMatchObject({ name: "AbortError" });
  expect(asked).toHaveLength(2);
});

// Only an answer with `success` is unwrapped; one with just `data` is passed on whole. A missing
// code appears as null, and a missing message gets a general text.
test.each([
  [
    { success: true, data: [1] },
    { value: [1], error: "empty" },
  ],
  [{ data: [1] }, { value: { data: [1] }, error: "empty" }],
  [{ success: false, code: "12", message: "x" }, "CMS casino error 12: x"],
  [{ success: false }, "CMS casino error null: CMS casino request failed"],
])("the envelope %j", async (answer, expected) => {
  reply = () => answer;
  const result = await cms.runCmsRequest(cmsGamesUrl(), {}, (data) => data);
  expect(typeof expected === "string" ? String(result.error) : result).toEqual(expected);
});

test("an answer that can't be parsed is a result with an error", async () => {
  reply = () => ({});
  // An object has no `map`, so this callback throws. The error must arrive in the result, not as a
  // rejection.
  const result = await cms.runCmsRequest(cmsGamesUrl(), {}, (data) =>
    (data as number[]).map(String),
  );
  expect(result).toEqual({ error: expect.any(TypeError) });
});
