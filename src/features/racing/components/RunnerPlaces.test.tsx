/*
 * Renders the same runner with and without its race card entry, to show which number is preferred.
 */
import { render, screen } from "@testing-library/react";
import { test } from "vitest";
import { emptyEvent } from "@/core/sport/EventModel";
import { readRaceInfoModel } from "@/features/sport/event/RaceInfoModel";
import { RunnerPlaces } from "./RunnerPlaces";

test("a horse keeps the number on its back, whoever is withdrawn before it", () => {
  const { runners } = readRaceInfoModel({ selections: [{ name: "Paper Moon", runnerNum: 8 }] });
  const runner = { ...emptyEvent, id: 5, name: "Paper Moon", originalOrder: 9 };
  const shared = { runner, greyhoundRegionId: undefined, picks: new Map(), onTap: () => {} };
  // The three candidates differ on purpose: 8 on the race card, 9 in `originalOrder` and 7 as list
  // position. The card wins, then `originalOrder`.
  const view = render(<RunnerPlaces {...shared} number={7} info={runners[0]} />);
  screen.getByText("8");
  view.rerender(<RunnerPlaces {...shared} number={7} info={undefined} />);
  screen.getByText("9");
});
