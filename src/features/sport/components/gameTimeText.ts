import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { translate } from "@/core/localization/translate";

const texts = "SPORT.GAME_CARD.SET_TIME_FOR_SPORT.";

const breaks: Readonly<Record<string, string>> = { "Half Time": "HALF_TIME", timeout: "TIMEOUT" };

/** Ids of the sports whose games are divided into these parts. All others have sets. */
const sportsByWord = {
  FOOTBALL_HALF: [1, 71],
  PERIOD: [2, 12, 13, 24, 30, 110, 116, 117, 145, 201],
  QUARTER: [3, 6, 8, 73, 108, 190],
  GAME: [9, 88],
  INNING: [11, 19, 104],
  CIRCIE: [15, 25, 101],
  ROUND: [17, 27, 44, 156, 166],
  END: [20],
  LEG: [22],
  HALF: [26, 29, 36, 37, 69, 95, 165],
  FRAME: [39],
  MAP: [75, 185, 208],
  GAME_2: [74, 76, 77, 157, 158, 215, 240],
  SHOT: [205],
};

const words = new Map(
  Object.entries(sportsByWord).flatMap(([word, sports]) => sports.map((id) => [id, word] as const)),
);

/** Which part of a game is being played, "2nd half", or that it pauses. Other states have no text. */
export function gameTimeText(sportId: number, state: string): string {
  if (state.includes("set")) {
    const word = translate(texts + (words.get(sportId) ?? "SET"));
    return translate(`${texts}PART`, { number: ordinal(state.slice(3)), word });
  }
  const pause = breaks[state];
  return pause ? translate(texts + pause) : "";
}

/** "2nd" in English; in other languages the number alone. Phones lack `Intl.PluralRules`. */
function ordinal(number: string): string {
  if (languageCodeFor("short") !== "en" || !/^\d+$/.test(number)) return number;
  const last = /1\d$/.test(number) ? "" : number.slice(-1);
  return number + ({ 1: "st", 2: "nd", 3: "rd" }[last] ?? "th");
}
