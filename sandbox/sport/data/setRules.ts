/*
 * Describes sports played in sets, legs, frames or maps as plain data, one constant for each set
 * of rules. Every constant has a `match` counted in won periods and a `set` counted in points or
 * games within one period. The table of sports refers to these objects directly, and some are used
 * by two sports.
 */
import type { SetRules } from "../play/SetsPlay";

/**
 * A side that gets to the target first is ahead by at least 1 anyway, so this lead never prolongs
 * a match.
 */
const bestOfThree = { target: 2, lead: 1 };
const bestOfFive = { target: 3, lead: 1 };

/**
 * In tennis, 6–4 wins a set but 6–5 doesn't; the cap of 7 lets 7–6 end it without a lead of 2.
 */
export const tennis: SetRules = {
  naming: "players",
  period: "set",
  score: "games",
  hours: 1.7,
  sway: 0.025,
  match: bestOfThree,
  set: { target: 6, lead: 2, cap: 7 },
  seconds: 38,
  pause: 120,
  isTennis: true,
};

/**
 * The fifth set, at 2–2, has the lower target of 15.
 */
export const volleyball: SetRules = {
  naming: "clubs",
  period: "set",
  score: "points",
  hours: 1.5,
  sway: 0.025,
  match: bestOfFive,
  set: { target: 25, lead: 2 },
  lastSet: { target: 15, lead: 2 },
  seconds: 28,
  pause: 180,
};

export const tableTennis: SetRules = {
  naming: "players",
  period: "set",
  score: "points",
  hours: 0.45,
  sway: 0.04,
  match: bestOfFive,
  set: { target: 11, lead: 2 },
  seconds: 20,
  pause: 60,
};

/**
 * From 20–20 a lead of 2 is needed, until 30 points decide the game at 30–29.
 */
export const badminton: SetRules = {
  naming: "players",
  period: "game",
  score: "points",
  hours: 0.6,
  sway: 0.03,
  match: bestOfThree,
  set: { target: 21, lead: 2, cap: 30 },
  seconds: 22,
  pause: 120,
};

export const beachVolleyball: SetRules = {
  naming: "pairs",
  period: "set",
  score: "points",
  hours: 0.6,
  sway: 0.03,
  match: bestOfThree,
  set: { target: 21, lead: 2 },
  lastSet: { target: 15, lead: 2 },
  seconds: 25,
  pause: 60,
};

export const squash: SetRules = {
  naming: "players",
  period: "game",
  score: "points",
  hours: 0.65,
  sway: 0.04,
  match: bestOfFive,
  set: { target: 11, lead: 2 },
  seconds: 28,
  pause: 90,
};

export const darts: SetRules = {
  naming: "players",
  period: "leg",
  score: "legs",
  hours: 0.45,
  sway: 0.06,
  match: { target: 6, lead: 1 },
  set: { target: 5, lead: 1 },
  seconds: 25,
  pause: 20,
  hidesPoints: true,
};

export const snooker: SetRules = {
  naming: "players",
  period: "frame",
  score: "frames",
  hours: 2.25,
  sway: 0.05,
  match: { target: 5, lead: 1 },
  set: { target: 8, lead: 1 },
  seconds: 85,
  pause: 120,
  hidesPoints: true,
};

export const shooter: SetRules = {
  naming: "squads",
  period: "map",
  score: "rounds",
  hours: 1.5,
  sway: 0.04,
  match: bestOfThree,
  set: { target: 13, lead: 2 },
  seconds: 95,
  pause: 300,
};

export const arena: SetRules = {
  naming: "squads",
  period: "map",
  score: "maps",
  hours: 1.65,
  sway: 0.05,
  match: bestOfThree,
  set: { target: 10, lead: 1 },
  seconds: 130,
  pause: 600,
  hidesPoints: true,
};
