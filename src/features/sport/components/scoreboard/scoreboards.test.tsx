/*
 * Tests the scoreboards from outside: which component a game gets, and what text and colours it
 * then draws. The samples go through `sampleGame`, so each test covers the way from the backend's
 * form of the data to the screen. The later tests cover a lone competitor, the folded `ScoreLine`
 * and a hidden score.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { setTexts } from "@/core/localization/translate";
import { defaultTheme } from "@/core/theme/allThemes";
import { ScoreLine } from "@/features/game_page/components/market/ScoreLine";
import { type SampleGame, sampleGame } from "../sampleGame";
import en from "../texts/en.json";
import { CricketScoreboard } from "./CricketScoreboard";
import { GameScoreboard } from "./GameScoreboard";
import { ParticipantsScoreboard } from "./ParticipantsScoreboard";
import { SetsScoreboard } from "./SetsScoreboard";
import { ShootingScoreboard } from "./ShootingScoreboard";
import { ShotsScoreboard } from "./ShotsScoreboard";
import { StandardScoreboard } from "./StandardScoreboard";
import { scoreboardFor } from "./scoreboardFor";
import { TeamShootingScoreboard } from "./TeamShootingScoreboard";

// The tests find elements by their English labels, so the texts must be there before anything is
// rendered.
beforeEach(() => setTexts(en));

/**
 * The sample comes last, so that each test can override any of these defaults.
 */
const game = (sample: Partial<SampleGame>) =>
  sampleGame({ sportId: 1, teams: ["Ada", "Bo"], state: "set1", ...sample });

/**
 * These three pick the view type: `sets` a board of sets, `shots` and `duel` those for shooting.
 * The last two also hold the points to be drawn.
 */
const sets = [[1, 0]] as const;
const shots = { periods_values: { 1: [10, 9] } };
const duel = { period_points_home: [10], period_points_away: [9] };

// Several rows combine a sport with data that would lead elsewhere, to pin down which wins: `sets`
// alone gives `SetsScoreboard`, but with sport 17 no board, and with 89 the one for participants.
test.each([
  [{ score: ["", ""] }, undefined],
  [{ score: ["0", "0"] }, undefined],
  [{ score: ["0", "1"] }, StandardScoreboard],
  [{ sets }, SetsScoreboard],
  [{ sets, sportId: 17 }, undefined],
  [{ sportId: 19 }, CricketScoreboard],
  [{ sets, sportId: 89 }, ParticipantsScoreboard],
  [{ sets, info: { total_attempts: 3 } }, ShotsScoreboard],
  [{ sets, info: shots }, ShootingScoreboard],
  [{ sets, sportId: 38 }, ShootingScoreboard],
  [{ sets, sportId: 38, info: duel }, TeamShootingScoreboard],
] as const)("%o has its own kind of scoreboard", (sample, scoreboard) => {
  expect(scoreboardFor(game(sample))).toBe(scoreboard);
});

test("who lost a set steps back; the one being played is open", () => {
  const { textPrimary, textSecondary } = defaultTheme.colors;
  const played = [
    [6, 4],
    [3, 6],
    [5, 5],
    [2, 1],
  ] as const;
  render(<GameScoreboard game={game({ sportId: 4, sets: played, points: ["A", "40"] })} />);
  // Tells for each child of a column whether it has the primary colour: first the heading, then
  // the two scores. For 6 – 4 that is false, true, false, since only the winner stands out. A
  // third colour gives `undefined` and fails the test.
  const strong = (label: string) =>
    [...screen.getByRole("img", { name: label }).children].map(({ firstElementChild }) => {
      const { color } = getComputedStyle(firstElementChild as Element);
      return { [textPrimary]: true, [textSecondary]: false }[toHex(color)];
    });
  expect(strong("1st set: 6 – 4")).toEqual([false, true, false]);
  expect(strong("2nd set: 3 – 6")).toEqual([false, false, true]);
  expect(strong("3rd set: 5 – 5")).toEqual([false, true, true]);
  expect(strong("4th set: 2 – 1")).toEqual([true, true, true]);
  expect(strong("Points: A – 40")).toEqual([true, true, true]);
});

test("the shots of each series are added up", () => {
  // The third series is `null`, which must be drawn as zeros rather than fail.
  const series = { periods_values: { 1: [10.1, 10.2, 9.8], 2: [10.3], 3: null } };
  const score = [
    [30, 0],
    [10, 0],
    [0, 0],
  ] as const;
  render(<GameScoreboard game={game({ sets: score, info: series })} />);
  const select = (number: number) => {
    fireEvent.click(screen.getByRole("tab", { name: new RegExp(`^Series ${number}`) }));
    // The page changes one tick after its tab.
    act(() => vi.advanceTimersByTime(1));
  };
  // The text of the panel runs together without spaces: 10.1, 10.2 and 9.8, then their sum 30.1.
  // The set score says 30, so this also proves that the total comes from the shots.
  const shots = () => screen.getByRole("tabpanel").textContent;
  expect(screen.getByRole("tab", { selected: true }).textContent).toBe("Series 3: 0");
  expect(shots()).toBe("000");
  select(1);
  expect(shots()).toBe("10.110.29.830.1");
  select(2);
  expect(shots()).toBe("10.310.3");
});

test.each([{}, { sets }, { sportId: 19 }, { sportId: 25 }, { info: duel }, { score: ["3", ""] }])(
  "one competitor alone has one row: %o",
  (sample) => {
    const { container } = render(
      <GameScoreboard game={game({ teams: ["Ada"], ...(sample as object) })} />,
    );
    expect(container.textContent).toContain("Ada");
    // No logo at all passes as well; only a second one would betray a row for a missing opponent.
    expect(container.querySelectorAll("svg").length).toBeLessThan(2);
  },
);

test("folded, one competitor has one number, and two have two, also without logos", () => {
  const lone = game({ teams: ["Ada"], score: ["30", ""] });
  const { container, rerender } = render(<ScoreLine game={lone} isScoreHidden={false} />);
  expect(container.textContent).toBe("Ada30");
  // With both ids 0, only the names still tell that there are two competitors.
  const pair = { ...game({ teams: ["Ada", "Bo"], score: ["3", "1"] }), team1Id: 0, team2Id: 0 };
  rerender(<ScoreLine game={pair} isScoreHidden={false} />);
  expect(container.textContent).toMatch(/3 : 1/);
});

test.each([{ score: ["3", "1"] }, { sets }, { sportId: 19 }, { info: duel }, { teams: ["Ada"] }])(
  "who may not know how it stands sees who plays, and how far they are: %o",
  (sample) => {
    // "Half-time" has no digit, so any digit found below must come from a score that should be
    // hidden. The pattern accepts the name and the time in either order, as the boards differ in
    // this.
    const hidden = game({ state: "Half Time", score: ["3", "1"], ...(sample as object) });
    const { container } = render(<GameScoreboard game={hidden} isScoreHidden />);
    expect(container.textContent).toMatch(/^Ada.*Half-time|^Half-time.*Ada/);
    expect(container.textContent).not.toMatch(/\d/);
  },
);

/**
 * Computed colours come as "rgb(255, 0, 10)", which becomes "#FF000A": `padStart` keeps the zero
 * of small channels, and `slice` drops an alpha value. Upper case is needed to match the keys made
 * from the theme.
 */
function toHex(color: string) {
  const channels = color.match(/\d+/g)?.slice(0, 3) ?? [];
  const digits = channels.map((channel) => Number(channel).toString(16).padStart(2, "0"));
  return `#${digits.join("")}`.toUpperCase();
}
