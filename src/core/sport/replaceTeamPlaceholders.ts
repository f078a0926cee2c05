/**
 * Replaces "Team 1" and "W2" in names of markets and outcomes with the teams' names. Without a name the
 * placeholder stays, and "Team 17" is left alone: a team may be called so.
 */
export function replaceTeamPlaceholders(text: string, team1?: string, team2?: string): string {
  // A function, since names may contain "$&" and the like, which have a meaning in replacement strings.
  return text.replace(/(?:Team ?([12])|W([12]))(?!\d)/g, (placeholder, ofTeam, ofWinner) => {
    const name = (ofTeam ?? ofWinner) === "1" ? team1 : team2;
    return name || placeholder;
  });
}
