/*
 * Runs the search controller with the real service over a stubbed `fetch`, so that a test decides
 * when and in which order requests are answered. Each request leaves a function in `answers` under
 * its search text; calling it resolves the response and lets the waiting code run.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { takeErrors } from "~tests/reportedErrors";
import { MyTeamsSearchController } from "./MyTeamsSearchController";
import { TeamSearchService } from "./TeamSearchService";

let search: MyTeamsSearchController;
let answers: Map<string, (body: unknown, status?: number) => Promise<unknown>>;

const settle = () => vi.advanceTimersByTimeAsync(0);

beforeEach(() => {
  setAppHttpClient();
  answers = new Map();
  const fetch = (address: string, { signal }: RequestInit) =>
    new Promise<Response>((resolve, reject) => {
      // Rejects on abort as the real `fetch` does. A promise settles once, so a later answer to
      // that request has no effect.
      signal?.addEventListener("abort", () => reject(signal.reason));
      const text = new URL(address, "https://app.example").searchParams.get("searchString") ?? "";
      answers.set(text, (body, status = 200) => {
        resolve(new Response(JSON.stringify(body), { status }));
        return settle();
      });
    });
  vi.stubGlobal("fetch", fetch);
  search = new MyTeamsSearchController(new TeamSearchService());
});
afterEach(() => {
  search.dispose();
  vi.unstubAllGlobals();
});

const state = () => [search.results.status, ...search.results.value.map(({ id }) => id)];

test("the last text decides, whatever it holds", async () => {
  search.search("kes");
  // The ampersand must be encoded: otherwise the stub would read only the part before it, and no
  // answer would be found under the full text.
  search.search("kes & co");
  await settle();
  // Only the first team has a usable id. The other two are left out, with a single report for
  // both.
  await answers.get("kes & co")?.([{ Id: 2, Name: "Two" }, { Id: "?" }, { Name: "None" }]);
  await answers.get("kes")?.([{ Id: 1, Name: "One" }]);
  expect(state()).toEqual(["loaded", 2]);
  expect(takeErrors()).toHaveLength(1);

  // An emptied field goes back to `init`, and the late answer must not fill the list again.
  search.search("kest");
  await settle();
  search.search("");
  await answers.get("kest")?.([{ Id: 1, Name: "One" }]);
  expect(state()).toEqual(["init"]);
});

// The last number counts the reports: a malformed answer is reported, a refusal is not.
test.each([
  ["no list", { error: "?" }, 200, 1],
  ["a refusal", [], 500, 0],
])("%s is an error, not an empty list", async (_, body, status, reports) => {
  search.search("kes");
  await settle();
  await answers.get("kes")?.(body, status);
  expect([state(), takeErrors().length]).toEqual([["error"], reports]);
});
