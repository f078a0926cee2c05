/*
 * Checks the search order and the fallback of the site key lookup, on messages whose nesting or
 * key order would mislead a simpler search.
 */
import { expect, test } from "vitest";
import type { Json } from "../protocol";
import { findFallbackSiteKey } from "./findFallbackSiteKey";

/**
 * 40 characters, while a bare key needs a leading 6 and at least 30 more; "short" fails that.
 */
const bare = `6${"a".repeat(39)}`;
let deep: Json = { v2_site_key: "deep" };
for (let level = 0; level < 100_000; level += 1) deep = [deep];

// The 100,000 nested arrays would overflow the stack of a recursive search. "v2" wins although it
// lies deeper, because the whole message is searched for the visible challenge's names before any
// other name counts.
test.each<[where: string, message: Json, found: string | undefined]>([
  ["however deep it lies", { data: deep }, "deep"],
  ["in a map itself before what the map holds", { a: { sitekey: "in" }, sitekey: "out" }, "out"],
  ["by the visible challenge's own name first", { sitekey: "v3", data: { v2SiteKey: "v2" } }, "v2"],
  ["as the whole data", { data: bare }, bare],
  ["in no text that only stands there", { data: "short", v2sitekey: "" }, undefined],
])("the site key is found %s", (_, message, found) => {
  expect(findFallbackSiteKey(message)).toBe(found);
});
