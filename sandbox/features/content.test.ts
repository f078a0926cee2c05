/*
 * Checks that what the mock CMS refers to can be fetched from the same sandbox, and that the
 * assistant's script is served while time passes. Requests go straight to the world's routes,
 * without a server. The first tests share one world; the last makes its own, because it moves the
 * clock.
 */
import { expect, test } from "vitest";
import type { Json } from "../../src/core/backend/protocol";
import { World } from "../World";

const world = new World({ startsAt: Date.parse("2026-03-14T18:00:00Z") });

function get(url: string) {
  const answer = world.routes.answer({ method: "GET", url, host: "sandbox" });
  // Callers can't tell a path without an answer from a refused one: both give undefined.
  return answer?.status === 200 ? answer.body : undefined;
}

const lists = [
  "components/top_banners/contents",
  "components/top_menu_banners/contents",
  "components/casino_banners/contents",
  "components/live_casino_banners/contents",
  "components/deposit_banners/contents",
  "menus/top",
  "menus/information",
  "stories",
];

/** All objects in a JSON value, nested ones included. */
const objectsIn = (raw: Json | undefined): { readonly [key: string]: Json | undefined }[] => {
  // A failed request also ends here and gives an empty list, which the length check in the test
  // reports.
  if (typeof raw !== "object" || raw === null) return [];
  const inner = Object.values(raw).flatMap(objectsIn);
  // An array adds only what it holds, an object also itself, before its contents: { a: [{ b: 1 }]
  // } gives two objects.
  return Array.isArray(raw) ? inner : [raw as { [key: string]: Json }, ...inner];
};

test.each(["eng", "ger", "arb", "fra"])(
  "in %s, all pictures, games and pages that the content refers to exist",
  (language) => {
    const root = `/api/public/v1/${language}/partners/4`;
    const missing: unknown[] = [];
    for (const list of lists) {
      const items = objectsIn(get(`${root}/${list}?platform=1`));
      // The object around the list counts as one, so a list without any entries fails.
      expect(items.length, list).toBeGreaterThan(1);
      for (const { src, type, value, hrefType, href, title } of items) {
        if (String(src).startsWith("/") && !String(get(String(src))).startsWith("<svg")) {
          missing.push(src);
        }
        // Content names a game in two ways: by `type` and `value`, or by `hrefType` and `href`.
        const game = type === "game" ? value : hrefType === "game" && href;
        const found =
          game &&
          get(
            `${root.replace("/partners", "/casino/partners")}/platforms/1/games/by-ids?ids=${game}`,
          );
        // A game that exists under another name counts as missing, too.
        if (game && objectsIn(found || undefined)[0]?.name !== title) missing.push(title);
        if (type === "content" && !get(`${root}/contents/${value}`)) missing.push(value);
      }
    }
    expect(missing).toEqual([]);
  },
);

test("the good cause that home tells of has its page, in the player's language", () => {
  expect(get("/de/we-care")).toContain("<h1>Wir helfen</h1>");
});

test("the assistant finds bets at any minute, also while games end", () => {
  const evening = new World({ startsAt: Date.parse("2026-03-14T18:00:00Z") });
  // The clock moves before each request, so this covers minutes 1 to 90 after the start. The
  // minutes that fail are kept, and a failing test lists them.
  const failed = Array.from({ length: 90 }, (_, minute) => minute).filter(() => {
    evening.clock.advance(60_000);
    const request = { method: "GET", url: "/packs/js/sdk.js", host: "sandbox" };
    return evening.routes.answer(request)?.status !== 200;
  });
  expect(failed).toEqual([]);
});
