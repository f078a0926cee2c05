import type { BetslipSelection } from "../BetslipSelection";

type Game = Pick<BetslipSelection, "team1Name" | "team2Name">;

/** "Reds - Blues +2": the games that a bet is about, in one line. */
export function nameBet(selections: readonly Game[]): string {
  const [first = "", ...others] = new Set(
    selections.map(({ team1Name, team2Name }) =>
      [team1Name, team2Name].filter(Boolean).join(" - "),
    ),
  );
  return others.length > 0 ? `${first} +${others.length}` : first;
}
