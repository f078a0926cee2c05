/*
 * Translates the app's English texts into German. A lookup goes first to one map merged from five,
 * where a later map wins if two share an English key, and then to a list of patterns whose
 * captured parts go through the same lookup again. The reverse lookup searches the map alone, so
 * it can't find texts built by a pattern. It returns several texts where translations coincide, as
 * "Won" and "Games won" do, and an empty list where there are none.
 */
import { account } from "./account";
import { casino } from "./casino";
import { pages } from "./pages";
import { rewards } from "./rewards";
import { sport } from "./sport";

/**
 * Translations by the English text. Names of teams, people, games and towns are the same in every
 * language.
 */
const phrases: Readonly<Record<string, string>> = {
  ...pages,
  ...casino,
  ...rewards,
  ...account,
  ...sport,
};

/** Patterns for texts with variable parts. The parts are translated, too. */
const patterns: readonly (readonly [english: RegExp, german: string])[] = [
  [/^(\d+)(?:st|nd|rd|th)$/, "$1."],
  [/^(\d+)(?:st|nd|rd|th) (half|quarter|period|set|game|map|leg|frame|inning) (.+)$/, "$1. $2: $3"],
  [/^total (\w+)$/i, "$1 gesamt"],
  [/^(.+) total (\w+)$/, "$1: $2 gesamt"],
  [/^odd or even (\w+)$/i, "$1 gerade/ungerade"],
  [/^(set|game|map|leg|frame) handicap$/i, "$1-Handicap"],
  [/^(.+), winner$/, "$1, Sieger"],
  [/^(.+) to win$/, "$1 gewinnt"],
  [/^(.+?)( ?)\((-?[\d.]+)\)$/, "$1$2($3)"],
  [/^Over ([\d.]+)$/, "Über $1"],
  [/^Under ([\d.]+)$/, "Unter $1"],
  [/^Over ([\d.]+) goals$/, "Über $1 Tore"],
  [/^Race ([A-Z]\d)$/, "Rennen $1"],
  [/^(.+) \(all-weather\)$/, "$1 (Allwetter)"],
  [/^(\d+) (February|March|October)$/, "$1. $2"],
  [/^(.+) · (\d+) minutes$/, "$1 · $2 Minuten"],
  [/^(\w+) · ([\d.]+)$/, "$1 · $2"],
  [/^Pay ([\d.]+)$/, "$1 zahlen"],
  [
    /^(.+) asks for your money\. You pay with (.+?)\.$/,
    "$1 bittet um dein Geld. Du zahlst mit $2.",
  ],
  [/^Credit or debit card, (.+)$/, "Kredit- oder Debitkarte, $1"],
  [/^Your bets of week (\d+)$/, "Deine Wetten der $1. Woche"],
  [/^These are (.+)'s\.$/, "Das sind die von $1."],
  [/^(.+)’s collection$/, "Sammlung von $1"],
  [/^Logged in as (.+), with (.+) odds\.$/, "Angemeldet als $1, Quoten: $2."],
  [
    /^(.+) ended (.+), and “(.+)” was decided by that\.$/,
    "$1 endete $2. Damit war „$3“ entschieden.",
  ],
  [
    /^(.+) is over, and “(.+)” was decided by that\.$/,
    "$1 ist vorbei. Damit war „$2“ entschieden.",
  ],
  [/^(.+) against (.+)$/, "$1 gegen $2"],
  [/^(.+?) \+ (.+)$/, "$1 + $2"],
  [/^([A-Z][\w ]+): (.+)$/, "$1: $2"],
  [/^(.+) scored in each of their last nine games$/, "$1 traf in jedem der letzten neun Spiele"],
  [
    /^Seven of the last ten games of (.+) had many goals$/,
    "In sieben der letzten zehn Spiele von $1 fielen viele Tore",
  ],
];

/** Returns the text unchanged if it has no translation. */
export function toGerman(text: string): string {
  // An own-property check keeps a text such as "constructor" from finding a member that every
  // object inherits.
  if (Object.hasOwn(phrases, text)) return phrases[text]!;
  // The first match wins, so order matters: "1st set total games" fits both the ordinal pattern
  // and the later one for totals.
  for (const [english, german] of patterns) {
    const match = english.exec(text);
    // "3 March" becomes "3. März": "3" comes back unchanged and "March" is found in the map. The
    // recursion ends because each captured part is shorter than the whole text. Placeholders have
    // one digit, which allows nine groups at most.
    if (match) return german.replace(/\$(\d)/g, (_, part) => toGerman(match[part]!));
  }
  return text;
}

/** All English texts with this translation. */
export const fromGerman = (text: string): readonly string[] =>
  Object.keys(phrases).filter((english) => phrases[english] === text);
