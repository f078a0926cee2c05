/*
 * Checks how catalogue items become image addresses, against a site configuration that is set anew
 * before each test. The classic cases pin the order of the fields and the ways a path is resolved.
 * The modern ones pin the finished address and the inputs that give none.
 */
import { beforeEach, expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { characterIconUrl, pickCmsImageSource } from "./cmsImages";

const setSite = (isModern = true, domain = "brand.test") =>
  setSiteConfig(
    parseSiteConfig({
      casino: { modern_image: { enabled: isModern } },
      cms: { media_url: { android: "https://media.test/" } },
      partner: { base_url: { android: domain } },
    }),
  );

// The configuration is shared state, and the last tests replace it.
beforeEach(() => setSite());

// A `webpSrc` that is a text holds no `icon`, so `src` is next; a blank icon counts as missing.
// `icon_3` comes before `icon_1`. An `undefined` media base takes the configured one, while an
// empty one leaves "/1.png" as it is.
test.each<[JsonObject, string | undefined, string]>([
  [{ webpSrc: "a.png", src: { icon: " /img/b.png " } }, undefined, "https://media.test/img/b.png"],
  [{ webp_icon: { icon_1: "1.png", icon_3: "3.png" } }, undefined, "https://media.test/3.png"],
  [
    { src: { icon: " " }, icon: { icon_1: "//cdn.test/1.png" } },
    undefined,
    "https://cdn.test/1.png",
  ],
  [{ src: { icon: "HTTP://cdn.test/1.png" } }, undefined, "HTTP://cdn.test/1.png"],
  [{ src: { icon: "/1.png" } }, "", "/1.png"],
  [{ name: "no image" }, undefined, ""],
])("the classic image of %j on %j", (item, mediaBase, image) => {
  expect(pickCmsImageSource(item, mediaBase)).toBe(image);
});

const modern = { background: "bg/1.png", character: "/ch/2.png" };

test("the modern image has a character over a background", () => {
  expect(characterIconUrl(modern)).toBe(
    "https://icons.brand.test/cdn-image/bg/1.png?w=400&ar=1.413&overlay=%2Fch%2F2.png&ow=0.7&bottom=0",
  );
});

// The character stays valid here, so the background alone causes the result.
test.each(["/", "", "//cdn.test/1.png", "https://cdn.test/1.png", "1.png?v=2", 7])(
  "%j is no background",
  (background) => expect(characterIconUrl({ ...modern, background })).toBeUndefined(),
);

test.each([
  [false, "brand.test"],
  [true, ""],
  [true, "brand.test/path"],
  [true, "user@brand.test"],
])("no character with modern images %s on the domain %j", (isModern, domain) => {
  setSite(isModern, domain);
  expect(characterIconUrl(modern)).toBeUndefined();
});
