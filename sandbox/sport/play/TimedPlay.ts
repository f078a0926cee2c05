import type { Random } from "../../Random";
import { BellForecast, type Cell, CellForecast, type Forecast } from "../odds/Forecast";
import { add, type CommonRules, nil, type Play, type Scope, type Score, type Side } from "./Play";

/** Rules of a sport with timed periods, simulated as alternating attacks. */
export interface TimedRules extends CommonRules {
  readonly periods: number;
  /** Playing time of each period. */
  readonly minutes: number;
  /** Real minutes between two periods; `halfTime` replaces it in the middle of the game. */
  readonly pause: number;
  readonly halfTime?: number;
  /** Real minutes for each minute of playing time. */
  readonly pace: number;
  /** Seconds of play between one attack and the other side's. */
  readonly attack: number;
  /** Average score of each side. */
  readonly average: number;
  /**
   * Points for a successful attack, 1 by default. One of the list is drawn, so repeated numbers are more
   * frequent.
   */
  readonly worth?: readonly number[];
  /** The match result can be a draw, even if overtime follows. */
  readonly hasDraws?: true;
  /**
   * Minutes of each overtime period, repeated until the tie is broken. Unset: the game can end in a tie.
   */
  readonly overtime?: number;
  /** The first score in overtime wins. If there is none, a shoot-out decides. */
  readonly isSuddenDeath?: true;
  /** Stoppage time is added to each period. */
  readonly hasAddedTime?: true;
  readonly hidesTime?: true;
}

/** Whether single scores matter. Otherwise an approximate distribution of points suffices. */
export const hasFewPoints = ({ average }: TimedRules) => average < 9;

const oneGoal = [1];

/**
 * In sports with many points, the leading side attacks less successfully: by this fraction when it leads
 * by an average score.
 */
const ease = 0.2;

export class TimedPlay implements Play {
  isOver = false;
  score = nil;
  periods: readonly Score[] = [];
  private isPause = true;
  private attacks = 0;
  /** Seconds of the current period: played so far, and its length. */
  private played = 0;
  private length = 0;
  /** Mean of the points for a success, and of their squares. */
  private readonly worth: number;
  private readonly squaredWorth: number;
  /** The probability that an attack succeeds. */
  private readonly success: Score;

  /** `strength` has the factors by which each side scores more than the average. */
  constructor(
    private readonly rules: TimedRules,
    strength: Score,
    private readonly random: Random,
  ) {
    const { worth = oneGoal, periods, minutes, attack, average } = rules;
    this.worth = worth.reduce((sum, points) => sum + points, 0) / worth.length;
    this.squaredWorth = worth.reduce((sum, points) => sum + points ** 2, 0) / worth.length;
    const chance = (2 * average * attack) / (periods * minutes * 60 * this.worth);
    this.success = {
      home: Math.min(chance * strength.home, 0.95),
      away: Math.min(chance * strength.away, 0.95),
    };
  }

  get period() {
    return this.periods.length + (this.isPause ? 1 : 0);
  }

  get state() {
    if (this.isOver) return "finished";
    return this.isHalfTime ? "Half Time" : `set${this.periods.length}`;
  }

  get time() {
    const { minutes, hidesTime } = this.rules;
    if (hidesTime || this.isHalfTime || this.isOver) return "";
    const before = (this.periods.length - 1) * minutes;
    const minute = Math.floor(this.played / 60) + (this.isPause ? 0 : 1);
    return minute > minutes ? `${before + minutes}+${minute - minutes}` : `${before + minute}`;
  }

  private get isHalfTime() {
    return this.isPause && this.periods.length * 2 === this.rules.periods;
  }

  private get isOvertime() {
    return this.period > this.rules.periods;
  }

  step(): number {
    if (this.isPause) this.startPeriod();
    const { attack, pace, isSuddenDeath } = this.rules;
    const side = this.attacks++ % 2 === 0 ? "home" : "away";
    const isScored = this.random.next() < this.chanceOf(side);
    if (isScored) this.award(side, this.random.pick(this.rules.worth ?? oneGoal));
    this.played += attack;
    const isDecided = isScored && this.isOvertime && isSuddenDeath;
    if (this.played >= this.length || isDecided) return this.endPeriod();
    return attack * pace * this.random.between(0.6, 1.4);
  }

  forecast(scope: Scope, opinion: Score): Forecast | undefined {
    if (scope === "points") return undefined;
    const { periods, attack } = this.rules;
    const [first, last] =
      typeof scope === "number"
        ? [scope, scope]
        : [1, scope === "game" ? Math.max(periods, this.period) : periods];
    let seconds = 0;
    for (let period = first; period <= last; period++) seconds += this.secondsLeft(period);
    if (seconds <= 0 && scope !== "game") return undefined;
    const attacks = seconds / attack / 2;
    const home = this.chanceOf("home") * opinion.home;
    const away = this.chanceOf("away") * opinion.away;
    const left = { home: attacks * home * this.worth, away: attacks * away * this.worth };
    const scored = this.periods.slice(first - 1, last).reduce(add, nil);
    if (hasFewPoints(this.rules)) return new CellForecast(listScores(scored, left));
    const spread = (chance: number) =>
      attacks * (chance * this.squaredWorth - (chance * this.worth) ** 2);
    return new BellForecast(add(scored, left), { home: spread(home), away: spread(away), both: 0 });
  }

  /** The probability that the side's next attack succeeds. */
  private chanceOf(side: Side): number {
    if (hasFewPoints(this.rules)) return this.success[side];
    const lead = (this.score.home - this.score.away) * (side === "home" ? 1 : -1);
    return this.success[side] * (1 - (ease * lead) / this.rules.average);
  }

  private startPeriod() {
    const { minutes, overtime = minutes, hasAddedTime } = this.rules;
    this.length = (this.isOvertime ? overtime : minutes) * 60;
    if (hasAddedTime) this.length += this.random.between(60, 300);
    this.periods = [...this.periods, nil];
    this.isPause = false;
    this.played = 0;
  }

  private endPeriod(): number {
    const { periods, overtime, isSuddenDeath, pause, halfTime = pause } = this.rules;
    const isLast = this.periods.length >= periods;
    const isTie = this.score.home === this.score.away;
    if (isLast && isTie && this.isOvertime && isSuddenDeath) {
      this.award(this.random.next() < 0.5 ? "home" : "away", 1);
      this.isOver = true;
    } else this.isOver = isLast && !(isTie && overtime);
    this.isPause = true;
    return (this.isHalfTime ? halfTime : pause) * 60;
  }

  private award(side: Side, points: number) {
    const won = { ...nil, [side]: points };
    this.score = add(this.score, won);
    this.periods = this.periods.with(-1, add(this.periods.at(-1)!, won));
  }

  private secondsLeft(period: number): number {
    if (period < this.period) return 0;
    if (period === this.period && !this.isPause) return Math.max(this.length - this.played, 0);
    const { periods, minutes, overtime = minutes } = this.rules;
    return (period > periods ? overtime : minutes) * 60;
  }
}

/**
 * The probability of each final score. The goals still to come follow a Poisson distribution for each
 * side.
 */
function listScores(scored: Score, left: Score): Cell[] {
  const awayChances = goalChances(left.away);
  return goalChances(left.home).flatMap((homeChance, homeGoals) =>
    awayChances.map((awayChance, awayGoals) => ({
      home: scored.home + homeGoals,
      away: scored.away + awayGoals,
      chance: homeChance * awayChance,
    })),
  );
}

function goalChances(expected: number): number[] {
  const chances = [Math.exp(-expected)];
  const max = Math.ceil(2 * expected + 4);
  for (let goals = 1; goals <= max; goals++) {
    chances.push((chances[goals - 1]! * expected) / goals);
  }
  return chances;
}
