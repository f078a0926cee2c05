/*
 * Checks the exact address that `buildProductUrl` returns. Each row of the table changes some
 * fields of one base product, and may add parameters whose placeholders are to be filled in.
 */
import { beforeEach, expect, test } from "vitest";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { buildProductUrl } from "./buildProductUrl";

/**
 * `value` contains a placeholder of its own, so "{value}" has to be replaced before "{lang}" to
 * end up as "chess-en". The `lang=xx` in the query is there to be overridden by a parameter.
 */
const product = {
  value: "chess-{lang}",
  productType: 1,
  productUrlType: 2,
  productUrl: "lobby?theme=dark&lang=xx",
  productUrlSubdomain: "games",
  productParams: [],
  profileActionType: 0,
};

beforeEach(() => {
  setSiteConfig(parseSiteConfig({ partner: { id: 4, base_url: { android: "site.test" } } }));
  // The "&" would split the query if it weren't encoded; the token is expected as `a%26b`.
  setCurrentAuthToken("a&b");
});

/**
 * In a replacement string, `$&` would stand for the matched placeholder. The name only survives
 * because `fillIn` passes a function.
 */
const address = (changes: Partial<typeof product>, params: Readonly<Record<string, string>> = {}) =>
  buildProductUrl(
    {
      ...product,
      ...changes,
      productParams: Object.entries(params).map(([key, value]) => ({ key, value })),
    },
    { firstName: "Ana $& María", lastName: "" },
  );

test.each([
  ["on the partner's site", {}, {}, "https://games.site.test/lobby?theme=dark&lang=xx"],
  ["elsewhere", { productUrlType: 1, productUrl: "https://a.test/b" }, {}, "https://a.test/b"],
  ["nowhere", { productUrlType: 1, productUrl: "/lobby" }, {}, ""],
  [
    "with what it's to know",
    { productUrl: "/" },
    { game: "{value}", lang: "{lang}-{lang}", token: "{access_token}", site: "{site_id}" },
    "https://games.site.test/?game=chess-en&lang=en-en&token=a%26b&site=4",
  ],
  [
    "whose own query gives way",
    {},
    { lang: "{lang}", name: "{first_name}" },
    "https://games.site.test/lobby?theme=dark&lang=en&name=Ana+%24%26+Mar%C3%ADa",
  ],
])("a product %s", (_, changes, params, result) => {
  expect(address(changes, params)).toBe(result);
});
