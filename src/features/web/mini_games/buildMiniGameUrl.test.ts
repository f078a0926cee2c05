/*
 * Compares whole mini game URLs for a guest and for a logged-in player, since the games differ in
 * what they are told.
 */
import { expect, test } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { buildMiniGameUrl } from "./buildMiniGameUrl";
import { miniGamePages } from "./miniGamePages";

test("each game hears who plays as it wants to", () => {
  setSiteConfig(parseSiteConfig({ partner: { id: 4, base_url: { android: "brand.test" } } }));
  const { wheel, fendaris, cryptoKestrom } = miniGamePages;
  const start = "https://wheel.brand.test/?partnerId=4&langId=en&SourceId=1&token=";
  expect(buildMiniGameUrl(wheel)).toBe(start);
  // For a guest, this game gets its `guestToken`, the text "undefined", where the wheel gets an
  // empty token.
  expect(buildMiniGameUrl(fendaris)).toMatch(/&gameId=420030643&theme=kestrom&token=undefined$/);
  setCurrentAuthToken("a&b");
  expect(buildMiniGameUrl(wheel)).toBe(`${start}a%26b`);
  // A game without a `source` gets no token, even after the login.
  expect(buildMiniGameUrl(cryptoKestrom)).toBe("https://kestrom.brand.test/?ref=brand.test");
});
