import { expect, test } from "vitest";
import type { JsonMap } from "../../src/core/backend/protocol";
import { World } from "../World";

const startsAt = Date.UTC(2026, 2, 14, 18);

test("the feed has a card for each race that is run, with all of its runners", () => {
  const world = new World({ startsAt });
  const unknown: string[] = [];
  for (const { item, kind, runners } of world.sport.racecourse.races) {
    const answer = world.routes.answer({ method: "GET", url: `/rc/${item.id}.json`, host: "h" });
    if (answer?.status !== 200) unknown.push(kind);
    else expect((answer.body as { selections: JsonMap[] }).selections).toHaveLength(runners.length);
  }
  expect([...new Set(unknown)]).toEqual(["futureRaces", "specials"]);
});

test("three runners are placed, one of two is ahead, and a race is followed by another", () => {
  const world = new World({ startsAt });
  const { racecourse } = world.sport;
  const race = racecourse.next("horses");
  const judges = [...race.item.children.values()].map((market) =>
    [...market.children.values()].map((event) => race.judge(event)),
  );
  const count = racecourse.races.size;
  world.advance(20 * 60_000);
  const won = judges.map((market) => market.filter((judge) => judge() === "won").length);
  expect(won).toEqual([1, 3, 1]);
  expect([racecourse.races.has(race), racecourse.races.size]).toEqual([false, count]);
});
