import type { GameFields } from "@/core/sport/GameModel";

/**
 * How the game came to its score, in the backend's own short words: "(6:4) 30:15". The score itself stands
 * beside the teams.
 */
export function textBeyondScore({ textInfo = "", score1, score2 }: GameFields): string {
  const score = `${score1}:${score2}`;
  return `${textInfo} `.startsWith(`${score} `) ? textInfo.slice(score.length + 1) : textInfo;
}
