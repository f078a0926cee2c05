/*
 * Checks how a key becomes a text: which of two documents supplies it, how arguments are filled
 * in, and what happens to markup and to missing keys. The documents are set again before each
 * test, which also empties the cache of stripped texts.
 */
import { beforeEach, expect, test } from "vitest";
import { setCurrentLanguageKey } from "./currentLanguageKey";
import { keepMissingKeys } from "./missingTranslationKeys";
import { cleanText, setTexts, setTranslationsEnabled, translate } from "./translate";

const english = {
  SLIP: {
    TITLE: "Your bets",
    MIN: "At least {min_sum}, {player}",
    RICH: " <b>Good</b>  luck,<br>\nfriend ",
    EMPTY: "<p></p>",
    NOTE: "Good luck",
  },
  Gold: "Golden",
};

/**
 * MIN and Gold equal their own keys, so they count as untranslated and the English text is used.
 * The empty NOTE does count as a text and hides the English one.
 */
const service = { SLIP: { TITLE: "Deine Wetten", MIN: "SLIP.MIN", NOTE: "" }, Gold: "Gold" };

beforeEach(() => setTexts(english, service));

// A placeholder without an argument stays, and markup in an argument is removed too. SLIP is a
// branch without a text, and toString is only inherited, so both return the key.
test.each<[text: string, ...call: Parameters<typeof translate>]>([
  ["Deine Wetten", "SLIP.TITLE"],
  ["At least 5.00\u00a0€, {player}", "SLIP.MIN", { min_sum: "5.00\u00a0€" }],
  ["At least 5, Jo Do", "SLIP.MIN", { min_sum: "5", player: "<i>Jo</i>  Do " }],
  ["Good luck, friend", "SLIP.RICH"],
  [" <b>Good</b>  luck,<br>\nfriend ", "SLIP.RICH", {}, false],
  ["", "SLIP.EMPTY"],
  ["", "SLIP.NOTE"],
  ["SLIP", "SLIP"],
  ["toString", "toString"],
  ["", ""],
])("%j is the text of %s %j", (text, ...call) => {
  expect(translate(...call)).toBe(text);
});

test("in a language read from right to left, arguments keep their own direction", () => {
  setCurrentLanguageKey("ar_AE");
  setTexts({ MIN: "على الأقل {sum}", SHARE: "{share}% من الرهانات", MORE: "+{count}" });
  expect(translate("MIN", { sum: "5.00\u00a0€" })).toBe("على الأقل \u20685.00\u00a0€\u2069");
  // The space stays outside the isolate, where it merges with the one before it.
  expect(translate("MIN", { sum: " 5" })).toBe("على الأقل \u20685\u2069");
  expect(translate("SHARE", { share: "66.5" })).toBe("\u206866.5%\u2069 من الرهانات");
  expect(translate("MORE", { count: "12" })).toBe("\u2068+12\u2069");
});

test("missing keys are stored in one batch, once each; texts of the backend aren't", async () => {
  const kept: string[][] = [];
  // The callback gets the live set, so it is copied to record what each batch contained.
  const dispose = keepMissingKeys((keys) => kept.push([...keys]));
  for (const key of ["SLIP.NEW", "SLIP.TITLE", "SLIP.NEW", "SLIP.OTHER", ""]) translate(key);
  expect(cleanText("<p>Spin &amp;\n win (<b>5&nbsp;€</b>), at <2 or >9</p>")).toBe(
    "Spin & win (5\u00a0€), at <2 or >9",
  );
  expect(cleanText("Gold")).toBe("Golden");
  await Promise.resolve();
  // Already collected, so this starts no second batch.
  translate("SLIP.NEW");
  await Promise.resolve();
  expect(kept).toEqual([["SLIP.NEW", "SLIP.OTHER"]]);
  dispose();
});

test("testers can see the keys in place of the texts", () => {
  setTranslationsEnabled(false);
  expect(translate("SLIP.RICH")).toBe("SLIP.RICH");
  // With translations off, even the markup stays.
  expect(cleanText("<b>Bonus</b>")).toBe("<b>Bonus</b>");
});
