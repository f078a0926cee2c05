/*
 * Runs a table of score texts through the splitter; each row has the sport id, which picks the
 * format, the text and the three expected parts.
 */
import { expect, test } from "vitest";
import { splitScores } from "./splitScores";

// In the test's title, `%j` prints the text as JSON, so that blanks and empty texts can be seen.
test.each([
  [1, "2:1 (1:0, 1:1)", "2", "1", "(1:0, 1:1)"],
  [1, " 3 : 2 ", "3", "2", ""],
  [4, "2:1 6:4 3:6 7:5", "2", "1", "6:4 3:6 7:5"],
  [1, "14.5:13.5 (8:8, 6.5:5.5)", "14.5", "13.5", "(8:8, 6.5:5.5)"],
  [1, "+:-", "+", "-", ""],
  // A text that can't be parsed stays as it is.
  [1, "abandoned", "", "", "abandoned"],
  [1, "(1:0)", "", "", "(1:0)"],
  [1, "", "", "", ""],
  [19, "6 - 4", "6", "4", ""],
  [19, "245/6", "245/6", "", ""],
  [54, "3, 1, 7", "", "", ""],
  [205, "1:1, 2:0", "1:1, 2:0", "", ""],
  [210, "7, 2, 5", "7", "", ""],
])("sport %i writes %j", (sportId, scores, team1, team2, rest) => {
  expect(splitScores(sportId, scores)).toEqual({ team1, team2, rest });
});
