/*
 * Runs the client against a replaced `fetch` that either answers at once or stays silent until its
 * request is aborted. The tests cover how bodies are decoded, how the query is built, and how a
 * refusal, a timeout and a cancellation can be told apart by the error they end in.
 */
import { afterEach, expect, test, vi } from "vitest";
import { answerOf } from "~tests/answerOf";
import { HttpClient } from "./HttpClient";
import { HttpError } from "./HttpError";

/**
 * Has no interceptors, so calls go straight to `sendCall`.
 */
const http = new HttpClient();
const fetched = vi.fn<typeof fetch>();

const answerWith = (text: string, status = 200) => {
  vi.stubGlobal("fetch", fetched);
  // Makes a new `Response` for each call, because a body can be read only once.
  fetched.mockImplementation(async () => new Response(text, { status }));
};

/**
 * The server takes the request and never answers. As on phones, an aborted request fails with a plain
 * `Error`, not with an AbortError.
 */
const neverAnswer = () => {
  vi.stubGlobal("fetch", fetched);
  fetched.mockImplementation(
    (_url, options) =>
      new Promise((_resolve, reject) => {
        const fail = () => reject(new Error("fetch failed: cancelled"));
        // A signal that is already aborted fires no further event, so the listener alone would
        // leave the request hanging.
        if (options?.signal?.aborted) fail();
        options?.signal?.addEventListener("abort", fail);
      }),
  );
};

afterEach(() => {
  vi.unstubAllGlobals();
  // Clears the recorded calls as well, so that `lastCall` can't come from an earlier test.
  fetched.mockReset();
});

test.each([
  ['{"a":[1]}', { a: [1] }],
  ["<svg/>", "<svg/>"],
  ["", undefined],
])("the body %j is read as %j", async (text, data) => {
  answerWith(text);
  expect(await answerOf(http.getJson("https://host/path"))).toMatchObject({ status: 200, data });
});

test("query values are encoded and joined to those of the address", async () => {
  answerWith("{}");
  await answerOf(
    http.getJson("https://host/games?platform=1", { query: { name: "a&b=c", page: 2 } }),
  );
  // Unless encoded, the "&" and "=" in the name would split it into two parameters.
  expect(fetched.mock.lastCall?.[0]).toBe("https://host/games?platform=1&name=a%26b%3Dc&page=2");
});

test("a refusal is an error that carries the answer", async () => {
  answerWith('{"message":"gone"}', 404);
  const refusal = answerOf(http.postJson("https://host/path", { id: 1 }));
  await expect(refusal).rejects.toBeInstanceOf(HttpError);
  await expect(refusal).rejects.toMatchObject({ status: 404, body: { message: "gone" } });
});

test("a request times out after half a minute", async () => {
  neverAnswer();
  // The error is caught before the clock moves on; otherwise the promise would be rejected while
  // nobody handles it.
  const request = http.getJson("https://host/path").catch((error) => error);
  await vi.advanceTimersByTimeAsync(30_000);
  // A missing status tells a request without an answer from one that was refused.
  expect(await request).toMatchObject({ name: "HttpError", status: undefined });
});

test.each(["before", "after"])(
  "a request cancelled %s it left is told from a failed one",
  async (when) => {
    neverAnswer();
    const page = new AbortController();
    if (when === "before") page.abort();
    const request = answerOf(http.getJson("https://host/path", { signal: page.signal }));
    // Has no effect in the "before" case, where the signal is already aborted. In both cases
    // `fetch` fails with a plain `Error`, so the AbortError has to come from the client.
    page.abort();
    await expect(request).rejects.toMatchObject({ name: "AbortError" });
  },
);
