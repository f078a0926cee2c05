import type { JsonMap } from "../../src/core/backend/protocol";

interface Outcome {
  readonly fields: JsonMap;
  /** Whether the outcome wins with this final score. */
  readonly wins: (home: number, away: number) => boolean;
}

export interface MarketKind {
  readonly fields: JsonMap;
  readonly outcomes: readonly Outcome[];
}

export const matchResult: MarketKind = {
  fields: {
    ...group("Match", 1),
    type: "P1XP2",
    market_type: "P1XP2",
    name: "Match Result",
    display_key: "WINNER",
    display_sub_key: "MATCH",
    order: 1,
    col_count: 3,
  },
  outcomes: [
    outcome(1, "P1", "W1", (home, away) => home > away),
    outcome(2, "X", "X", (home, away) => home === away),
    outcome(3, "P2", "W2", (home, away) => home < away),
  ],
};

export const bothTeamsToScore: MarketKind = {
  fields: {
    ...group("Goals", 2),
    type: "BothTeamsToScore",
    market_type: "BothTeamsToScore",
    name: "Both Teams To Score",
    display_key: "BOTH_TEAMS_TO_SCORE",
    display_sub_key: "MATCH",
    order: 3,
    col_count: 2,
  },
  outcomes: [
    outcome(1, "Yes", "Yes", (home, away) => home > 0 && away > 0),
    outcome(2, "No", "No", (home, away) => home === 0 || away === 0),
  ],
};

export function totalGoals(base: number): MarketKind {
  return {
    fields: {
      ...group("Goals", 2),
      type: "OverUnder",
      market_type: "OverUnder",
      name: "Total Goals",
      display_key: "TOTALS",
      display_sub_key: "MATCH",
      base,
      order: 2,
      col_count: 2,
    },
    outcomes: [
      outcome(1, "Over", "Over", (home, away) => home + away > base, base),
      outcome(2, "Under", "Under", (home, away) => home + away < base, base),
    ],
  };
}

function group(name: string, order: number): JsonMap {
  return { group_name: name, group_id: order, group_order: order, main_order: 1, cashout: 1 };
}

function outcome(
  order: number,
  type: string,
  name: string,
  wins: Outcome["wins"],
  base?: number,
): Outcome {
  const fields = { type, type_1: name, name, order, original_order: order, display_column: order };
  return { fields: base === undefined ? fields : { ...fields, base }, wins };
}
