/*
 * Plays hundreds of random games per sport to their end and checks the final scores. Both tests
 * get their finished games from playOut: one holds every set against its sport's rule for ending a
 * set, the other compares sums, averages and ties with expected values.
 */
import { expect, test } from "vitest";
import { Random } from "../../Random";
import { electronicSports, sports } from "../data/sports";
import type { Play } from "./Play";
import { startPlay } from "./startPlay";

/** Many games of a sport, played to the end. */
function playOut(id: number): Play[] {
  // One generator serves all 300 games, so each game depends on the draws of those before it.
  const random = new Random(id);
  const { rules } = [...sports, ...electronicSports].find((sport) => sport.id === id)!;
  return Array.from({ length: 300 }, () => {
    const play = startPlay(rules, random.between(-2, 2), random);
    // The limit makes a game that never ends fail at the next line instead of hanging the test.
    for (let steps = 0; !play.isOver && steps < 5000; steps++) play.step();
    expect(play.isOver).toBe(true);
    return play;
  });
}

// Each row has the sport's id, the sets needed to win, and the rule for a finished set. In tennis
// 6:4, 7:5 and 7:6 pass, but 6:5 doesn't; in badminton 30:29 is the one lead of a single point.
test.each<[string, number, number, (high: number, low: number, set: number) => boolean]>([
  ["tennis", 4, 2, (high, low) => (high === 6 && low <= 4) || (high === 7 && low >= 5)],
  ["volleyball", 5, 3, (high, low, set) => isAhead(high, low, set === 5 ? 15 : 25)],
  ["table tennis", 41, 3, (high, low) => isAhead(high, low, 11)],
  ["badminton", 9, 2, (high, low) => isAhead(high, low, 21) || (high === 30 && low === 29)],
])("a set of %s ends as it should, and so does the match", (_name, id, target, isSet) => {
  for (const { score, periods } of playOut(id)) {
    const won = periods.filter(({ home, away }) => home > away).length;
    expect(score).toEqual({ home: won, away: periods.length - won });
    expect(Math.max(score.home, score.away)).toBe(target);
    for (const [index, { home, away }] of periods.entries()) {
      const [high, low] = [Math.max(home, away), Math.min(home, away)];
      // The points are repeated on both sides so that a failure shows the score of the wrong set.
      expect([high, low, isSet(high, low, index + 1)]).toEqual([high, low, true]);
    }
  }
});

/** Whether the winner is two points ahead, and the set ended as soon as possible. */
function isAhead(high: number, low: number, target: number) {
  // With a target of 25, 25:23 and 26:24 pass. 25:24 isn't decided yet, and 27:24 would have ended
  // earlier.
  return high === target ? high - low >= 2 : high > target && high - low === 2;
}

test.each([
  ["football", 1, 2, [2.4, 3.4], true],
  ["ice hockey", 2, 3, [5, 7], false],
  ["basketball", 3, 4, [180, 205], false],
  ["handball", 29, 2, [52, 60], true],
  ["baseball", 11, 9, [7.5, 10.5], false],
] as const)("%s has the scores that a fan expects", (_name, id, periods, [min, max], hasTies) => {
  const games = playOut(id);
  let total = 0;
  for (const play of games) {
    const sum = (side: "home" | "away") => play.periods.reduce((all, one) => all + one[side], 0);
    expect(play.score).toEqual({ home: sum("home"), away: sum("away") });
    expect(play.periods.length).toBeGreaterThanOrEqual(periods);
    total += play.score.home + play.score.away;
  }
  // The range is for the average of both sides' total: 300 football games need between 720 and
  // 1020 goals together.
  expect(total / games.length).toBeGreaterThan(min);
  expect(total / games.length).toBeLessThan(max);
  expect(games.some(({ score }) => score.home === score.away)).toBe(hasTies);
});
