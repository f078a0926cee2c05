/*
 * Sends links through `handleHtmlViewNavigation` and watches with spies which way they leave. The
 * app's link handler and the opener of external URLs are replaced by empty functions; tests that
 * follow a tracker give `findRedirect` its answer. The return value comes at once, but a tracker
 * link is followed in the background, so its outcome has to be awaited with `vi.waitFor`.
 */
import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { webPlaces } from "@/core/config/webPlaces";
import { alertQueue } from "@/core/feedback/AlertQueue";
import * as appLinks from "@/core/links/handleAppLink";
import * as redirects from "@/core/platform/findRedirect";
import * as outside from "@/core/platform/openExternalUrl";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { handleHtmlViewNavigation } from "./handleHtmlViewNavigation";

let handleAppLink: MockInstance<typeof appLinks.handleAppLink>;
let openExternalUrl: MockInstance<typeof outside.openExternalUrl>;
let findRedirect: MockInstance<typeof redirects.findRedirect>;

beforeEach(() => {
  handleAppLink = vi.spyOn(appLinks, "handleAppLink").mockImplementation(() => {});
  openExternalUrl = vi.spyOn(outside, "openExternalUrl").mockImplementation(() => {});
  findRedirect = vi.spyOn(redirects, "findRedirect");
  vi.spyOn(webPlaces, "mailTrackers", "get").mockReturnValue(["mail.test", "news.test"]);
  setCurrentAuthToken("secret");
});

test("links of mails lead on from the service that counts them, which alone gets to know the player", async () => {
  findRedirect.mockResolvedValue("https://brand.test/promotions/7");
  const loads = handleHtmlViewNavigation("https://click.mail.test/a", true);
  await vi.waitFor(() => expect(handleAppLink).toHaveBeenCalledOnce());
  expect(loads).toBe(false);
  expect(handleAppLink).toHaveBeenCalledWith("https://brand.test/promotions/7");
  expect(findRedirect).toHaveBeenCalledWith("https://click.mail.test/a", {
    Authorization: "Bearer secret",
  });

  // None of these counts as a tracker: the first only begins with its host, the second has it in
  // the query, the third isn't https. They reach `handleAppLink` before the call returns, so
  // nothing is awaited.
  for (const stranger of [
    "https://mail.test.evil.test/a",
    "https://evil.test/?mail.test",
    "http://mail.test/a",
  ]) {
    handleHtmlViewNavigation(stranger, true);
    expect(handleAppLink).toHaveBeenLastCalledWith(stranger);
  }
  // Still the one lookup of the first link: no other host has received the token.
  expect(findRedirect).toHaveBeenCalledOnce();
});

test.each([
  ["leads nowhere", async () => ""],
  ["can't be asked", () => Promise.reject(new TypeError("https://click.mail.test/a?secret"))],
])("the player is told of a link that %s", async (_, find) => {
  findRedirect.mockImplementation(find);
  handleHtmlViewNavigation("https://mail.test/a", true);
  await vi.waitFor(() => expect(alertQueue.alerts).toHaveLength(1));
  // The word is both the auth token and part of the rejected error's message, so neither may reach
  // the alert.
  expect(JSON.stringify(alertQueue.alerts)).not.toContain("secret");
  expect(handleAppLink).not.toHaveBeenCalled();
});

test("few links load in the text itself", () => {
  expect(handleHtmlViewNavigation("https://www.youtube.com/embed/1", true)).toBe(true);
  // Outside the main frame, the address doesn't matter.
  expect(handleHtmlViewNavigation("https://tables.test/", false)).toBe(true);
  expect(handleHtmlViewNavigation("https://t.me/rivolo", true)).toBe(false);
  expect(handleHtmlViewNavigation("mailto:a@b.test", true)).toBe(false);
  expect(openExternalUrl.mock.calls).toEqual([["https://t.me/rivolo"], ["mailto:a@b.test"]]);
});
