/*
 * Checks that the finder tells a game that is gone from a server that fails, with the real
 * catalogue over a fake request.
 */
import { expect, test } from "vitest";
import type { CmsClient } from "@/core/content/CmsClient";
import { HttpError } from "@/core/http/HttpError";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import { CasinoGameFinder } from "./CasinoGameFinder";

// A 404 counts as loaded without a value, a 500 as an error. The external id "9" comes from
// `externalGameId`, not from the `id` used for the search.
test.each([
  ["a game", async () => ({ id: 1, externalGameId: "9", name: "Comet" }), "loaded", "9"],
  ["one that is gone", () => Promise.reject(new HttpError("", 404)), "loaded", undefined],
  ["a server that fails", () => Promise.reject(new HttpError("", 500)), "error", undefined],
])("%s", async (_what, fetchCmsJson, status, externalId) => {
  const finder = new CasinoGameFinder(new CasinoCatalog({ fetchCmsJson } as unknown as CmsClient));
  await finder.find("1");
  expect([finder.game.status, finder.game.value?.externalId]).toEqual([status, externalId]);
  finder.dispose();
});
