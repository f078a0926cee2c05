/*
 * Pins how the varying field names and forms of a game are read, one small item per row. Each row
 * lists just the fields it is about, and a separate test covers items with a single id and names
 * of the wrong type.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { parseCasinoGame, parseCasinoGameByExternalId } from "./parseCasinoGame";

// An `id` alone gives the external id "0", but beside a `typeId` it is used. The number 1 counts
// as true, the text "true" doesn't. The limit in USD is dropped for want of a `max`.
test.each<[JsonObject, Partial<ReturnType<typeof parseCasinoGame>>]>([
  [{ id: 123 }, { id: "123", externalId: "0", extraCategoryId: "live_casino_other" }],
  [{ id: 5, typeId: 1 }, { externalId: "5" }],
  [{ id: 5, extearnal_game_id: 77 }, { externalId: "77" }],
  [{ externalGameId: 1, externalId: 2 }, { externalId: "1" }],
  [{ types: { realMode: 1 } }, { modes: { realMode: true, funMode: false } }],
  [{ realPlay: "true", forFun: true }, { modes: { realMode: false, funMode: true } }],
  [{}, { modes: undefined, name: "", image: "" }],
  [{ provider: { name: "orbit", title: "Orbit" } }, { provider: "orbit", providerTitle: "Orbit" }],
  [{ categories: [{ id: 7, name: "a" }, { name: "b" }, "c"] }, { categories: ["7", "b", "c"] }],
  [{ badge: { class: "JACKPOT" } }, { badges: [{ kind: "badgeJackpot", title: "" }] }],
  [
    { badge: [{ class: "of_a_later_version" }, { class: "free", title: "10 spins" }] },
    { badges: [{ kind: "badgeFree", title: "10 spins" }] },
  ],
  [
    { dud_limits: { EUR: { min: 1, max: 5 }, USD: { min: 2 } } },
    { dudLimits: [{ currency: "EUR", min: 1, max: 5 }] },
  ],
])("%j is read as %j", (item, fields) => {
  expect(parseCasinoGame(item)).toMatchObject(fields);
});

// The same item gives "0" in the table above.
test("lists that know a game by one id alone open it with that", () => {
  expect(parseCasinoGameByExternalId({ id: 123 }).externalId).toBe("123");
  expect(() => parseCasinoGame({ name: [] })).toThrow("name");
});
