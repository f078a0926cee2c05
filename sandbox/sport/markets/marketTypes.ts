/*
 * Defines betting markets as data: a type turns a base number into outcomes, and an outcome is an
 * interval on a measure of the final score. pricesOf passes that interval to a forecast and
 * settleOutcome compares the score with it, so moving a bound changes both price and settlement.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { lower, type Measure, margin, ofAway, ofHome, parity, total } from "../odds/Forecast";

export interface Outcome {
  readonly fields: JsonObject;
  /** The outcome wins if this measure of the final score is between the bounds. */
  readonly measure: Measure;
  /**
   * Both bounds are exclusive; a value exactly on one returns the stake.
   */
  readonly from: number;
  readonly to: number;
}

export interface MarketType {
  /** "{score}" and "{period}" are replaced by the sport's terms. */
  readonly name: string;
  readonly group: "Main" | "Totals" | "Handicaps" | "Scores";
  readonly fields: JsonObject & { readonly type: string; readonly display_key: string };
  /** Whether `base` is a line: the score ends above or below it. */
  readonly hasLine?: true;
  readonly outcomes: (base: number) => readonly Outcome[];
}

const end = Number.POSITIVE_INFINITY;
/**
 * The position plus one becomes `type_id`: P1 is 1, Score is 15. Reordering the list would change
 * the ids.
 */
const outcomeTypes = "P1 X P2 1X 12 X2 Over Under Home Away Yes No Odd Even Score".split(" ");

/**
 * The bounds meet at 0, so a tie returns both stakes, and a CellForecast splits its probability:
 * 45% home, 20% tie and 35% away become 55% and 45%.
 */
const homeOrAway = () => [
  outcome("P1", "W1", margin, 0, end),
  outcome("P2", "W2", margin, -end, 0),
];

/**
 * With base 2.5, a total of 3 wins Over and 2 wins Under. With base 3, a total of 3 returns both
 * stakes.
 */
const overOrUnder = (measure: Measure) => (base: number) => [
  outcome("Over", "Over", measure, base, end, { base }),
  outcome("Under", "Under", measure, -end, base, { base }),
];

/**
 * `base` is home's head start. At -1.5 home must win by 2 or more, while Away is listed with 1.5
 * and wins at any margin below 1.5.
 */
const ahead = (base: number) => [
  outcome("Home", "W1", margin, -base, end, { base }),
  outcome("Away", "W2", margin, -end, -base, { base: -base }),
];

/** All types of markets, in display order. */
export const marketTypes = {
  result: {
    name: "Match result",
    group: "Main",
    fields: {
      type: "P1XP2",
      display_key: "WINNER",
      col_count: 3,
      has_early_payout: true,
      available_for_betbuilder: true,
    },
    // Margins are whole numbers, so bounds at .5 put each one in exactly one outcome, and a draw
    // wins X instead of returning stakes.
    outcomes: () => [
      outcome("P1", "W1", margin, 0.5, end),
      outcome("X", "Draw", margin, -0.5, 0.5),
      outcome("P2", "W2", margin, -end, -0.5),
    ],
  },
  winner: {
    name: "Match winner",
    group: "Main",
    fields: { type: "P1P2", display_key: "WINNER" },
    outcomes: homeOrAway,
  },
  winnerWithOvertime: {
    name: "Winner, overtime included",
    group: "Main",
    fields: { type: "P1P2", display_key: "WINNER" },
    outcomes: homeOrAway,
  },
  /** For sports whose match result can be a draw. */
  finalWinner: {
    name: "Winner, overtime included",
    group: "Main",
    fields: { type: "FinalWinner", display_key: "FINAL_WINNER" },
    outcomes: homeOrAway,
  },
  total: {
    name: "Total {score}",
    group: "Totals",
    fields: { type: "OverUnder", display_key: "TOTALS", available_for_betbuilder: true },
    hasLine: true,
    outcomes: overOrUnder(total),
  },
  handicap: {
    name: "Handicap",
    group: "Handicaps",
    fields: { type: "AsianHandicap", display_key: "HANDICAP" },
    hasLine: true,
    outcomes: ahead,
  },
  doubleChance: {
    name: "Double chance",
    group: "Main",
    fields: { type: "1X12X2", display_key: "DOUBLE_CHANCE", col_count: 3 },
    // The intervals overlap: a 1:0 win pays both 1X and 12, so the chances add up to about 2,
    // which pricesOf takes as the number of winners. The absolute margin is no sum or difference,
    // so this type needs a CellForecast.
    outcomes: () => [
      outcome("1X", "1X", margin, -0.5, end),
      outcome("12", "12", (home, away) => Math.abs(home - away), 0.5, end),
      outcome("X2", "X2", margin, -end, 0.5),
    ],
  },
  bothScore: {
    name: "Both teams to score",
    group: "Main",
    fields: {
      type: "BothTeamsToScore",
      display_key: "BOTH_TEAMS_TO_SCORE",
      available_for_betbuilder: true,
    },
    // The lower score is above 0 only if both sides scored: 2:1 gives 1 and wins Yes, 2:0 gives 0
    // and wins No.
    outcomes: () => [outcome("Yes", "Yes", lower, 0.5, end), outcome("No", "No", lower, -end, 0.5)],
  },
  setTotal: {
    name: "Total {period}s",
    group: "Totals",
    fields: { type: "SetsOverUnder", display_key: "TOTALS", display_sub_key: "SETS" },
    hasLine: true,
    outcomes: overOrUnder(total),
  },
  setHandicap: {
    name: "{period} handicap",
    group: "Handicaps",
    fields: { type: "SetsHandicap", display_key: "HANDICAP", display_sub_key: "SETS" },
    hasLine: true,
    outcomes: ahead,
  },
  homeTotal: {
    name: "Team 1 total {score}",
    group: "Totals",
    fields: { type: "Team1OverUnder", display_key: "TEAM_1_TOTALS" },
    hasLine: true,
    outcomes: overOrUnder(ofHome),
  },
  awayTotal: {
    name: "Team 2 total {score}",
    group: "Totals",
    fields: { type: "Team2OverUnder", display_key: "TEAM_2_TOTALS" },
    hasLine: true,
    outcomes: overOrUnder(ofAway),
  },
  oddOrEven: {
    name: "Odd or even {score}",
    group: "Totals",
    fields: { type: "OddEven", display_key: "ODD_EVEN", is_new: true },
    outcomes: () => [
      outcome("Odd", "Odd", parity, 0.5, end),
      outcome("Even", "Even", parity, -end, 0.5),
    ],
  },
  correctScore: {
    name: "Correct score",
    group: "Scores",
    fields: {
      type: "CorrectScore",
      display_key: "CORRECT_SCORE",
      col_count: 3,
      cashout: 0,
      express_id: 3,
    },
    // Sixteen scores, 0:0 to 3:3. If the game ends 4:1, they all lose.
    outcomes: () => listScores(0, 3),
  },
  /** `base` is the number of sets needed to win. */
  setScore: {
    name: "Correct score",
    group: "Scores",
    fields: { type: "CorrectScore", display_key: "CORRECT_SCORE", cashout: 0 },
    // For base 2 these are 2:0, 0:2, 2:1 and 1:2.
    outcomes: (base) => listScores(base, base),
  },
} satisfies { readonly [name: string]: MarketType };

/**
 * All scores whose higher number is between `min` and `max`. With `min` equal to `max`, there are no
 * draws.
 */
function listScores(min: number, max: number): Outcome[] {
  const scores: Outcome[] = [];
  for (let high = min; high <= max; high++) {
    for (let low = 0; low < high; low++) scores.push(exactly(high, low), exactly(low, high));
    if (min < max) scores.push(exactly(high, high));
  }
  return scores;
}

function exactly(home: number, away: number): Outcome {
  // Expresses an exact score as 1 or 0, so pricing and settlement need no special case for it.
  const isIt: Measure = (finalHome, finalAway) =>
    finalHome === home && finalAway === away ? 1 : 0;
  return outcome("Score", `${home}:${away}`, isIt, 0.5, end, {
    home_value: home,
    away_value: away,
  });
}

function outcome(
  type: string,
  name: string,
  measure: Measure,
  from: number,
  to: number,
  fields: JsonObject = {},
): Outcome {
  // `fields` comes last and can override the defaults. A type absent from `outcomeTypes` would get
  // id 0.
  return {
    fields: {
      type,
      type_1: type.replace(/^P/, "W"),
      type_id: outcomeTypes.indexOf(type) + 1,
      name,
      ...fields,
    },
    measure,
    from,
    to,
  };
}
