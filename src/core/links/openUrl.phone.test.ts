/*
 * Checks which of two mocked openers `openUrl` uses on a phone, and in what order. Both write to
 * one list, so a fallback shows up as two entries.
 */
import { expect, jest, test } from "@jest/globals";
import { openInAppBrowser } from "@/core/platform/inAppBrowser";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { openUrl } from "./openUrl";

jest.mock("@/core/platform/inAppBrowser");
jest.mock("@/core/platform/openExternalUrl");

const openOver = jest.mocked(openInAppBrowser!);
const leave = jest.mocked(openExternalUrl);

test.each([
  ["a page", "https://news.test/a", "over the app"],
  ["a page on a phone without a browser", "https://news.test/b", "over the app, outside"],
  ["a messenger", "https://t.me/rivolo", "outside"],
  ["a call", "tel:123", "outside"],
])("%s opens where it can", async (_what, address, places) => {
  const opened: string[] = [];
  openOver.mockImplementation(async (url) => {
    opened.push("over the app");
    // Rejects just for the address ending in "b", which sends `openUrl` on to the outside opener.
    if (url.endsWith("b")) throw new Error("There is none.");
  });
  leave.mockImplementation(() => void opened.push("outside"));
  openUrl(address);
  // The fallback runs in a promise's `catch`, after `openUrl` has returned, so the list is
  // complete only after this wait.
  await new Promise((resolve) => setImmediate(resolve));
  expect(opened.join(", ")).toBe(places);
});
