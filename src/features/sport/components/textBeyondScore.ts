import type { GameFields } from "@/core/sport/GameModel";

/** The backend's short text on the score without the score itself: "(6:4) 30:15". */
export function textBeyondScore({ textInfo = "", score1, score2 }: GameFields): string {
  const score = `${score1}:${score2}`;
  return `${textInfo} `.startsWith(`${score} `) ? textInfo.slice(score.length + 1) : textInfo;
}
