/*
 * Checks how a flat list of games turns into rows with headers, by comparing the keys of the rows
 * in order. All tests share three games of one sport in two competitions.
 */
import { expect, test } from "vitest";
import { parseSportTree } from "@/core/sport/SportTreeStore";
import { allOpen, toggleAll, toggleSection } from "../lists/Folding";
import { groupByCompetition, groupBySport, groupGamesByDay } from "./gameListRows";

/**
 * In the local time zone, as seconds. Months count from 0, so 2 is March.
 */
const at = (day: number, hour: number, minute: number) =>
  new Date(2026, 2, day, hour, minute).getTime() / 1000;

const games = parseSportTree({
  sport: {
    1: {
      region: {
        2: {
          competition: {
            3: { id: 3, order: 1, game: { 10: { id: 10, start_ts: at(14, 23, 30) } } },
            4: {
              id: 4,
              order: 2,
              game: {
                11: { id: 11, start_ts: at(15, 0, 30) },
                12: { id: 12, start_ts: at(15, 23, 0) },
              },
            },
          },
        },
      },
    },
  },
}).map(({ fields }) => fields);

const keys = (rows: readonly { readonly key: string }[]) => rows.map(({ key }) => key);

// Games 10 and 11 start just an hour apart, at 23:30 and 0:30, but midnight lies between them, so
// each falls under its own day.
test("a day is the player's day", () => {
  expect(keys(groupGamesByDay(games))).toEqual([
    "day2026-03-14",
    "game10",
    "day2026-03-15",
    "game11",
    "game12",
  ]);
});

test("a sport stands once over all its competitions", () => {
  expect(keys(groupBySport(games))).toEqual(["sport1", ...keys(groupByCompetition(games))]);
});

test("competitions fold one by one and all together", () => {
  const open = ["competition3", "game10", "competition4", "game11", "game12"];
  const fold = (folding: typeof allOpen) => keys(groupByCompetition(games, folding));
  expect(fold(allOpen)).toEqual(open);
  expect(fold(toggleSection(allOpen, 4))).toEqual(["competition3", "game10", "competition4"]);
  // With one competition folded already, the toggle closes the rest too. The next one opens
  // everything, including competition 4, which had been folded by itself.
  const closed = toggleAll(toggleSection(allOpen, 4));
  expect(fold(closed)).toEqual(["competition3", "competition4"]);
  expect(fold(toggleAll(closed))).toEqual(open);
});
