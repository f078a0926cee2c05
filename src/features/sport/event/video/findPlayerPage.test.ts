/*
 * Checks both kinds of result: an address to open, rewritten for one provider, and HTML with a
 * player around a bare video file.
 */
import { expect, test } from "vitest";
import { findPlayerPage } from "./findPlayerPage";

test.each([
  ["https://tv.test/watch/1", { url: "https://tv.test/watch/1" }],
  ["https://twitch.test/a/video.m3u8", { url: "https://twitch.test/a/embed" }],
])("%s is shown by the provider's own page", (address, page) => {
  expect(findPlayerPage(address)).toEqual(page);
});

test("a bare film gets a player around it, whatever its address holds", () => {
  // The path still ends in .m3u8, so the query doesn't keep this from counting as media.
  // Unescaped, the quote would end the `src` attribute and the script would become an element.
  const address = 'https://tv.test/a.m3u8?key=1&at="><script>alert(1)</script>';
  const page = findPlayerPage(address);
  const found = new DOMParser().parseFromString("html" in page ? page.html : "", "text/html");
  expect(found.querySelector("video")?.getAttribute("src")).toBe(address);
  expect(found.querySelector("script")).toBeNull();
});
