/**
 * Market and outcome names speak of "Team 1" and "W2": here are the teams' own names. A team without
 * a name keeps its placeholder, and "Team 17" is one that is called so.
 */
export function replaceTeamPlaceholders(text: string, team1?: string, team2?: string): string {
  // A function, for a name may hold signs that have a meaning in replacements.
  return text.replace(/(?:Team ?([12])|W([12]))(?!\d)/g, (placeholder, ofTeam, ofWinner) => {
    const name = (ofTeam ?? ofWinner) === "1" ? team1 : team2;
    return name || placeholder;
  });
}
