/*
 * Checks the finished catalogue against the English texts, then the lookup by id, then the
 * rotation of card pictures. The catalogue is built once, when its module loads, so the tests all
 * read the same list.
 */
import { expect, test } from "vitest";
import { nextSwipeCardPicture } from "./nextSwipeCardPicture";
import { sportCatalog } from "./sportCatalog";
import { sportInfoFor } from "./sportInfoFor";
import en from "./texts/en.json";

test("every sport is there once, in the order of lists, and has a name", () => {
  const ids = sportCatalog.map(({ id }) => id);
  expect(new Set(ids).size).toBe(228);
  const [from, to] = [ids.indexOf(264), ids.indexOf(171)];
  // `slice` leaves out its end index, so the + 1 keeps 171 in the range.
  expect(ids.slice(from, to + 1)).toEqual([264, 184, 153, 180, 171]);

  const names = new Set(Object.keys(en.LIVE_SPORT_TABS).map((word) => `LIVE_SPORT_TABS.${word}`));
  const nameless = sportCatalog.filter(({ name }) => !names.has(name));
  // An empty text key counts as nameless, and so does one that the English texts lack.
  expect(nameless.map(({ id }) => id)).toEqual([184]);
});

test("a sport is found by its id; an unknown one has an icon and nothing else", () => {
  expect(sportInfoFor(1)).toMatchObject({
    name: "LIVE_SPORT_TABS.FOOTBALL",
    alias: "Soccer",
    hasLiveVisual: true,
    hasLiveAnimation: true,
  });
  // `toEqual` ignores keys whose value is undefined, so the id, alias and both pictures needn't be
  // listed.
  expect(sportInfoFor(45)).toEqual({
    icon: "otherSports",
    name: "",
    hasLiveVisual: false,
    hasLiveAnimation: false,
    swipeCardVariants: 0,
  });
});

test("the cards of a sport show its pictures in turn", () => {
  const counters = new Map<number, number>();
  const next = (sportId: number) => nextSwipeCardPicture(sportId, counters).split("/").at(-1);
  // The counter holds the variant shown last, so after the fifth card 5 % 5 + 1 starts again at 1.
  expect(Array.from({ length: 6 }, () => next(1))).toEqual(
    [1, 2, 3, 4, 5, 1].map((variant) => `football_${variant}.png`),
  );
  expect(next(7)).toBe("multi_sport_1.png");
});
