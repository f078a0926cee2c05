/*
 * Lists the sports of the sandbox and ties each to the rules by which its games are played. Rules
 * are either timed or based on sets, and the entries hold references to the objects from the two
 * rule modules, not copies. The play modules are imported for their types only, so loading this
 * table doesn't load them. To add a sport, add its rules first and then an entry at the position
 * where it should be displayed.
 */
import type { SetRules } from "../play/SetsPlay";
import type { TimedRules } from "../play/TimedPlay";
import * as sets from "./setRules";
import * as timed from "./timedRules";

export interface Sport {
  /**
   * Unique across both lists below. The fixed competitions in leagues.ts refer to a sport by this
   * number.
   */
  readonly id: number;
  /**
   * Not always the name without spaces: football has "Soccer", and bandy has "BallHockey". Don't
   * derive one from the other.
   */
  readonly alias: string;
  readonly name: string;
  /** Number of live games in a busy world. */
  readonly live: number;
  /**
   * Also decides how teams are named, at least for sports with sets, whose rules carry a `naming`.
   */
  readonly rules: TimedRules | SetRules;
}

/** In display order. */
export const sports: readonly Sport[] = [
  { id: 1, alias: "Soccer", name: "Football", live: 140, rules: timed.football },
  { id: 3, alias: "Basketball", name: "Basketball", live: 45, rules: timed.basketball },
  { id: 4, alias: "Tennis", name: "Tennis", live: 62, rules: sets.tennis },
  { id: 2, alias: "IceHockey", name: "Ice hockey", live: 40, rules: timed.iceHockey },
  { id: 5, alias: "Volleyball", name: "Volleyball", live: 28, rules: sets.volleyball },
  { id: 41, alias: "TableTennis", name: "Table tennis", live: 24, rules: sets.tableTennis },
  { id: 29, alias: "Handball", name: "Handball", live: 16, rules: timed.handball },
  { id: 11, alias: "Baseball", name: "Baseball", live: 10, rules: timed.baseball },
  {
    id: 6,
    alias: "AmericanFootball",
    name: "American football",
    live: 8,
    rules: timed.americanFootball,
  },
  { id: 19, alias: "Cricket", name: "Cricket", live: 8, rules: timed.cricket },
  { id: 22, alias: "Darts", name: "Darts", live: 6, rules: sets.darts },
  { id: 36, alias: "RugbyLeague", name: "Rugby league", live: 5, rules: timed.rugbyLeague },
  { id: 37, alias: "RugbyUnion", name: "Rugby union", live: 6, rules: timed.rugbyUnion },
  { id: 26, alias: "Futsal", name: "Futsal", live: 8, rules: timed.futsal },
  { id: 9, alias: "Badminton", name: "Badminton", live: 8, rules: sets.badminton },
  {
    id: 14,
    alias: "BeachVolleyball",
    name: "Beach volleyball",
    live: 6,
    rules: sets.beachVolleyball,
  },
  { id: 39, alias: "Snooker", name: "Snooker", live: 5, rules: sets.snooker },
  { id: 24, alias: "Floorball", name: "Floorball", live: 5, rules: timed.floorball },
  { id: 30, alias: "Hockey", name: "Field hockey", live: 3, rules: timed.fieldHockey },
  { id: 42, alias: "WaterPolo", name: "Water polo", live: 3, rules: timed.waterPolo },
  {
    id: 8,
    alias: "AustralianFootball",
    name: "Australian football",
    live: 3,
    rules: timed.australianFootball,
  },
  { id: 12, alias: "BeachFootball", name: "Beach football", live: 3, rules: timed.beachFootball },
  { id: 10, alias: "BallHockey", name: "Bandy", live: 2, rules: timed.bandy },
  { id: 88, alias: "Squash", name: "Squash", live: 2, rules: sets.squash },
];

/**
 * Kept apart from `sports`, so code that needs all sports has to read both lists. Two pairs share
 * one object: a change to `sets.shooter` affects Counter-Strike 2 and Valorant, and one to
 * `sets.arena` affects Dota 2 and League of Legends.
 */
export const electronicSports: readonly Sport[] = [
  { id: 71, alias: "CyberFootball", name: "E-football", live: 8, rules: timed.cyberFootball },
  { id: 73, alias: "EBasketball", name: "E-basketball", live: 6, rules: timed.cyberBasketball },
  { id: 269, alias: "Counter-Strike2", name: "Counter-Strike 2", live: 12, rules: sets.shooter },
  { id: 76, alias: "Dota2", name: "Dota 2", live: 8, rules: sets.arena },
  { id: 77, alias: "LeagueOfLegends", name: "League of Legends", live: 8, rules: sets.arena },
  { id: 208, alias: "Valorant", name: "Valorant", live: 5, rules: sets.shooter },
];
