/*
 * Checks which placeholders give way to a team's name and which stay.
 */
import { expect, test } from "vitest";
import { replaceTeamPlaceholders } from "./replaceTeamPlaceholders";

// In the last row, a plain replacement string would expand the name's `$&` to the matched "W1".
test.each([
  ["Team 1 or Team2, W1 and W2", "Kites", "Ironworks", "Kites or Ironworks, Kites and Ironworks"],
  ["W1 and W2", undefined, "Ironworks", "W1 and Ironworks"],
  ["Team 17 or W12", "Kites", "Ironworks", "Team 17 or W12"],
  ["W1 and W2", "The $& W2s", "Ironworks", "The $& W2s and Ironworks"],
])("%s, with %s and %s", (text, team1, team2, expected) => {
  expect(replaceTeamPlaceholders(text, team1, team2)).toBe(expected);
});
