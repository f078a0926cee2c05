/*
 * Renders `GameTime` for sample games and compares the plain text that it leaves in the page.
 * Running games are checked for period and minute, games still to come for their start time. The
 * texts are shared by the whole module, so they are set anew before each test, which lets one test
 * switch to German.
 */
import { render } from "@testing-library/react";
import { beforeEach, expect, test } from "vitest";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { setTexts } from "@/core/localization/translate";
import { GameTime } from "./GameTime";
import { type SampleGame, sampleGame } from "./sampleGame";
import de from "./texts/de.json";
import en from "./texts/en.json";

beforeEach(() => setTexts(en));

/**
 * The text is read before unmounting, which empties the container. `sample` is spread last so that
 * a case can replace the default sport.
 */
const shown = (sample: Partial<SampleGame>, look = {}) => {
  const game = sampleGame({ sportId: 1, teams: ["Kestrel Vale", "Velmora United"], ...sample });
  const { container, unmount } = render(<GameTime game={game} {...look} />);
  const text = container.textContent;
  unmount();
  return text;
};

// The same state reads differently by sport: "set2" is a half, a game or a set. A finished game
// has no period, and its minute "90" is dropped with it.
test.each([
  [{ state: "set2", time: "67" }, "2nd half 67'"],
  [{ state: "set1" }, "1st half"],
  [{ state: "set3", sportId: 3, time: "27" }, "3rd quarter 27'"],
  [{ state: "set2", sportId: 240 }, "2nd game"],
  [{ state: "set2", sportId: 241 }, "2nd set"],
  [{ state: "set11", sportId: 19 }, "11th inning"],
  [{ state: "set21", sportId: 39 }, "21st frame"],
  [{ state: "Half Time", sportId: 4 }, "Half-time"],
  [{ state: "timeout" }, "Time-out"],
  [{ state: "finished", time: "90" }, ""],
])("a running game: %o", (sample, text) => {
  expect(shown(sample)).toBe(text);
});

test("only English counts the parts of a game with letters", () => {
  setCurrentLanguageKey("fr_FR");
  expect(shown({ state: "set2" })).toBe("2 half");
  setCurrentLanguageKey("de_DE");
  setTexts(de);
  expect(shown({ state: "set2", time: "67" })).toBe("2. Halbzeit 67'");
});

test("a game that hasn't begun shows when it will, whatever the clock says", () => {
  const soon = Math.floor(Date.now() / 1000) + 60;
  const start = formatEpochSeconds(soon, "fullSlash");
  // `GameTime` splits the start at the slash and trims both halves, so the space before the slash
  // is gone from the expected text.
  expect(shown({ startTs: soon, state: "set1" })).toBe(start.replace(" /", "/"));
  expect(shown({ startTs: soon }, { isVertical: true })).toBe(start.replace(" / ", ""));
  expect(shown({ startTs: soon }, { isHidden: true })).toBe("--");
  const past = soon - 3600;
  expect(shown({ startTs: past, state: "set0" })).toMatch(/^14.03/);
});
