/** What a row shows of a game's scores. Missing parts are empty. */
export interface ShownScores {
  readonly team1: string;
  readonly team2: string;
  /**
   * The scores of the game's parts, such as halves or sets, or the whole text if the teams' scores can't
   * be told apart.
   */
  readonly rest: string;
}

/** Races have no score: the winner is among the outcomes. */
const withoutScore = [54, 55, 118, 150];
const withRuns = 19;
const withOneText = 205;
const withList = [210, 219];

/** Splits a text with scores, by the format that the sport uses. */
export function splitScores(sportId: number, scores: string): ShownScores {
  const none = { team1: "", team2: "", rest: "" };
  if (withoutScore.includes(sportId)) return none;
  if (sportId === withOneText) return { ...none, team1: scores };
  if (withList.includes(sportId)) return { ...none, team1: scores.split(",")[0] ?? "" };
  if (sportId === withRuns) {
    const [, team1, team2 = ""] = /^([^-]+)-(.*)$/s.exec(scores) ?? ["", scores];
    return { ...none, team1: withoutBlanks(team1 ?? ""), team2: withoutBlanks(team2) };
  }
  // Half a point is "14.5:13.5", and a team that didn't turn up has "-".
  const found = /^\s*([^\s:,(]+)\s*:\s*([^\s,(]+)[\s,]*(.*)$/s.exec(scores);
  if (!found) return { ...none, rest: scores.trim() };
  const [, team1 = "", team2 = "", rest = ""] = found;
  return { team1, team2, rest };
}

const withoutBlanks = (text: string) => text.replace(/\s/g, "");
