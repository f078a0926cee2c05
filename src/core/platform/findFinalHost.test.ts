/*
 * Runs the phone's version against a stubbed `fetch`, which looks up the final address of each
 * request in a table and throws for unlisted ones.
 */
import { expect, test, vi } from "vitest";
import { answerOf } from "~tests/answerOf";

test("the phone follows a site's redirects, and finds a sandbox without a certificate", async () => {
  // Imported by its full name: tests get the `.web` file otherwise.
  const phone = await vi.importActual<typeof import("./findFinalHost")>("./findFinalHost.ts");
  // The keys include the scheme, so a lookup only succeeds if a plain host is asked by `https` and
  // one with a port by `http`.
  const sites: Record<string, string> = {
    "https://old.example": "https://www.new.example/start",
    "http://192.168.1.20:4100": "http://192.168.1.20:4100/",
  };
  vi.stubGlobal("fetch", async (url: string) => {
    if (!sites[url]) throw new TypeError("No such server");
    const answer = new Response("<html>");
    // A constructed `Response` has an empty, read-only `url`, so the final address is defined on
    // the object itself.
    return Object.defineProperty(answer, "url", { value: sites[url] });
  });
  expect(await answerOf(phone.findFinalHost("old.example"))).toBe("new.example");
  expect(await answerOf(phone.findFinalHost("192.168.1.20:4100"))).toBe("192.168.1.20:4100");
  await expect(answerOf(phone.findFinalHost("offline.example"))).rejects.toThrow(
    "The server wasn't reached.",
  );
  vi.unstubAllGlobals();
});
