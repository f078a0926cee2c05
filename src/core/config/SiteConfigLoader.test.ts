/*
 * Runs the loader through whole starts of the app, with fake timers, a mocked HTTP client and
 * parameters in place of remote configuration. Documents differ mainly in their partner id, so the
 * id that `start` returns tells which source won: 1 is the built-in one, 5 is remote
 * configuration, and 2 or 3 come from the service or the stored copy. The stored copy and the
 * configuration in use outlive a loader, which lets one test play several starts in a row.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Json } from "@/core/backend/protocol";
import { HttpError } from "@/core/http/HttpError";
import { temporaryFiles } from "@/core/platform/temporaryFiles";
import { takeErrors } from "~tests/reportedErrors";
import { buildSettings } from "./buildSettings";
import { SiteConfigLoader, type SiteConfigSources } from "./SiteConfigLoader";
import { setSiteConfigJson, siteConfig } from "./siteConfig";

/**
 * Has to match the path that the loader builds from `appVersion`, since tests write and read the
 * stored copy here directly.
 */
const path = "config/config_1.2.3.json";
const url = "http://service/api/v1/zqmr/realms/master/partners/rivolo/configs/1.2.3";

/**
 * Takes any JSON value, so that tests can build an invalid document with a string as id.
 */
const documentOf = (id: Json) => ({ partner: { id } });
const answerOf = (config: unknown) => ({ code: "successful", response: { config } });

const httpGetJson = vi.fn<SiteConfigSources["httpGetJson"]>();
/**
 * `readText` looks in here at the time of the call, so a test can change a parameter even while a
 * start is waiting.
 */
const parameters: Record<string, string> = {};

const createLoader = (sources: Partial<SiteConfigSources> = {}) =>
  new SiteConfigLoader({
    brand: "rivolo",
    appVersion: "1.2.3",
    files: temporaryFiles,
    remoteConfig: { readText: (name) => parameters[name] ?? "" },
    hasRemoteDocuments: true,
    fetchRemoteConfig: async () => undefined,
    httpGetJson,
    serviceUrl: "http://service",
    builtIn: documentOf(1),
    ...sources,
  });

/**
 * Starts the app, and returns the partner id of the site configuration in use. The built-in one has id
 * 1.
 */
async function start(sources?: Partial<SiteConfigSources>) {
  const loader = createLoader(sources);
  const loading = loader.loadSiteConfig();
  // Lets the loader's own timeout pass, so that a start without an answer ends too.
  await vi.advanceTimersByTimeAsync(10_000);
  await loading;
  // The app then fetches the newest configuration in the background, for the next start.
  if (!loader.isNewest) loader.applyNewest(() => false);
  await vi.advanceTimersByTimeAsync(10_000);
  return siteConfig().partner.id;
}

/**
 * Stays in force for all later requests, and a start that gets no usable document sends a second
 * one in the background.
 */
const answer = (data: unknown, status = 200) =>
  httpGetJson.mockImplementation(async () => ({ status, data, url }));

const readCached = async () => JSON.parse((await temporaryFiles.read(path)) ?? "null");

beforeEach(() => {
  // Sends this brand to the configuration service by default. If a test got id 5 nonetheless, the
  // loader would have ignored the switch.
  parameters.use_config_from_firebase = '{"rivolo": false}';
  parameters.rivolo = JSON.stringify(documentOf(5));
});

afterEach(() => {
  httpGetJson.mockReset();
  localStorage.clear();
  // The configuration in use belongs to the module, not to a loader, so it would carry over into
  // the next test.
  setSiteConfigJson({});
});

test("the first start uses the newest document; the next one uses the stored copy and refreshes it", async () => {
  answer(answerOf(documentOf(2)));
  expect(await start()).toBe(2);
  expect(httpGetJson).toHaveBeenCalledWith(url, { isRedacted: true });
  // This answer is a JSON text, not an object; the loader has to decode it first. The second start
  // still runs with the stored 2 and stores 3 in the background, which the third start then reads.
  answer(JSON.stringify(answerOf(documentOf(3))));
  expect(await start()).toBe(2);
  expect(await start()).toBe(3);
});

test("a site that was switched off is back after one request; without an answer, nothing changes", async () => {
  answer(answerOf({ enabled: { android: false } }));
  await start();
  answer(answerOf({ enabled: { android: true } }));
  expect(await createLoader().applyNewest()).toBe(true);
  expect(siteConfig().enabled).toBe(true);
  // An empty answer makes the fetch fail, and `applyNewest` returns before it touches the
  // configuration in use.
  answer(undefined);
  expect(await createLoader().applyNewest()).toBe(false);
  expect(siteConfig().enabled).toBe(true);
});

test.each([
  ["is no JSON", "<html>"],
  ["is a refusal", { code: "unknown_partner" }],
  ["holds no document", { code: "successful" }],
  ["is empty", undefined],
])("an answer that %s leaves the built-in document in force and no copy", async (_what, data) => {
  answer(data);
  expect(await start()).toBe(1);
  expect(await readCached()).toBeNull();
});

test("the first start gives up a request without an answer after ten seconds", async () => {
  // This request never settles, so only the timer in `fetchInTime` can end the wait, and the
  // built-in document is applied.
  httpGetJson.mockImplementationOnce(() => new Promise(() => {}));
  httpGetJson.mockRejectedValueOnce(new HttpError("No answer"));
  const started = vi.fn();
  const starting = start().then(started);
  await vi.advanceTimersByTimeAsync(0);
  expect(started).not.toHaveBeenCalled();
  await starting;
  expect(started).toHaveBeenCalledWith(1);
});

test("a document that arrives after the timeout is used by the next call", async () => {
  // The answer takes 12 seconds: the first call gives up at 10 and leaves the built-in document in
  // use. The second call joins the same request instead of sending another, and has its answer 2
  // seconds later.
  httpGetJson.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 12_000));
    return { status: 200, data: answerOf(documentOf(2)), url };
  });
  const loader = createLoader();
  const loading = loader.loadSiteConfig();
  await vi.advanceTimersByTimeAsync(10_000);
  await loading;
  expect(siteConfig().partner.id).toBe(1);
  const applying = loader.applyNewest();
  await vi.advanceTimersByTimeAsync(10_000);
  expect([await applying, siteConfig().partner.id]).toEqual([true, 2]);
});

// A brand missing from the switch counts as true, hence 5 for "{}". A switch that can't be read
// makes the whole fetch fail: the loader then uses the built-in document and doesn't turn to the
// service.
test.each([
  ['{"rivolo": true}', 5],
  ["{}", 5],
  ["", 1],
  ['{"rivolo": "no"}', 1],
])(
  "with %j remote configuration holds the document itself, if that can be read",
  async (text, id) => {
    parameters.use_config_from_firebase = text;
    expect(await start()).toBe(id);
    expect(httpGetJson).not.toHaveBeenCalled();
  },
);

test("without a Firebase project, every brand uses the configuration service", async () => {
  parameters.use_config_from_firebase = "";
  answer(answerOf(documentOf(2)));
  // The request is sent all the same, and never answered where Firebase is blocked.
  const fetchRemoteConfig = () => new Promise(() => {});
  // Were this fetch awaited, the start would time out and return 1.
  const sources = { hasRemoteDocuments: false, brand: "another", fetchRemoteConfig };
  expect(await start(sources)).toBe(2);
  expect(httpGetJson.mock.lastCall?.[0]).toBe(url.replace("rivolo", "another"));
});

// The switch becomes readable after 5 seconds, within the timeout of 10. Read any earlier, its
// empty text would fail to decode, and the start would return 1.
test("the first start waits for remote configuration to be fetched", async () => {
  parameters.use_config_from_firebase = "";
  const fetchRemoteConfig = async () => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    parameters.use_config_from_firebase = "{}";
  };
  expect(await start({ fetchRemoteConfig })).toBe(5);
});

test("an invalid document is reported, and neither used nor stored", async () => {
  // With a stored copy the start needs no answer, so the invalid document arrives in the
  // background request and is reported once.
  await temporaryFiles.write(path, JSON.stringify(documentOf(2)));
  answer(answerOf(documentOf("3")));
  expect(await start()).toBe(2);
  expect(await readCached()).toEqual(documentOf(2));
  expect(takeErrors()).toMatchObject([{ where: "newest site configuration" }]);
});

test("settings that would send passwords unencrypted are refused, but for developers", async () => {
  const plain = { corvex: { url: { android: "ws://backend" } }, partner: { id: 2 } };
  answer(answerOf(plain));
  const isForDevelopers = vi.spyOn(buildSettings, "isForDevelopers", "get").mockReturnValue(false);
  expect([await start(), await readCached()]).toEqual([1, null]);
  // Looks at the first report only, because the refused document is fetched, and reported, a
  // second time in the background.
  expect(takeErrors()[0]).toMatchObject({ where: "newest site configuration" });
  isForDevelopers.mockRestore();
  expect(await start()).toBe(2);
});

// The first copy is valid JSON that breaks the schema; the second is cut off in the middle of a
// key, which an error of `JSON.parse` could quote.
test.each([['{"partner": {"id": "2"}}'], ['{"partner": {"mobile_key": "secret']])(
  "the broken copy %j is thrown away, and the report tells nothing of it",
  async (text) => {
    await temporaryFiles.write(path, text);
    answer(undefined);
    expect(await start()).toBe(1);
    expect(await readCached()).toBeNull();
    const errors = takeErrors();
    expect(errors).toMatchObject([{ where: "cached site configuration" }]);
    expect(String(errors[0]?.error)).not.toContain("secret");
  },
);

test("start-up goes on with a full disk, and with nothing but defaults", async () => {
  const full = async () => {
    throw new Error("No room");
  };
  answer(answerOf(documentOf(2)));
  expect(await start({ files: { ...temporaryFiles, write: full } })).toBe(2);
  // Without this reset, document 2 would still be in use after the next start fails to apply
  // anything, and would hide the defaults.
  setSiteConfigJson({});
  answer(undefined);
  // The default partner id of the build's brand.
  expect(await start({ builtIn: documentOf("1") })).toBe(4);
  // Only the invalid built-in document is reported; the failed write was merely logged.
  expect(takeErrors()).toMatchObject([{ where: "built-in site configuration" }]);
});
