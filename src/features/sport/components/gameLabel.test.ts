/*
 * Checks the sentence that a screen reader gets for a game, from the running score to the start
 * time and the hidden score.
 */
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setTexts } from "@/core/localization/translate";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { gameLabel } from "./gameLabel";
import { type SampleGame, sampleGame } from "./sampleGame";
import en from "./texts/en.json";

const label = (sample: Partial<SampleGame>) =>
  gameLabel(sampleGame({ sportId: 1, teams: ["Kites", "Owls"], ...sample }));

// Start times are matched by pattern, not by value. The third game has a score of 0 : 0, but as it
// hasn't started, the label leaves the score out. The last has a single name, so no dash follows
// it.
test.each<[label: string | RegExp, Partial<SampleGame>]>([
  ["Kites – Owls, 3 : 1, 2nd half 67'", { state: "set2", time: "67", score: ["3", "1"] }],
  ["Kites – Owls, 0 : 0, Half-time", { state: "Half Time", score: ["0", "0"] }],
  [/^Kites – Owls, \d\d \w+, \d\d:\d\d$/, { score: ["0", "0"] }],
  [/^Harbour Cup, \d\d \w+, \d\d:\d\d$/, { teams: ["Harbour Cup"] }],
])("a screen reader says %s", (expected, sample) => {
  setTexts(en);
  expect(label(sample)).toEqual(
    typeof expected === "string" ? expected : expect.stringMatching(expected),
  );
});

test("guests don't hear a score that they may not see", () => {
  const hidden_score_competitions = { enabled: true, competitions: [1] };
  setSiteConfigJson({ betting_options: { hidden_score_competitions } });
  const running = { state: "finished", score: ["3", "1"] } as const;
  expect(label(running)).toBe("Kites – Owls");
  // The same game is labelled again after the login: visibility is decided at each call.
  // "finished" has no period text, so the label ends with the score.
  setCurrentUserId("7");
  expect(label(running)).toBe("Kites – Owls, 3 : 1");
});
