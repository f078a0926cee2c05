/*
 * Adds the points within a game to the play of sets. Each step plays one point, but a side is
 * reported to the inherited `step` only when it wins the game, which then counts as one point of
 * the set. Forecasts work the same way: a race for points gives the chance of each game, and those
 * chances drive the race for the set.
 */
import { chanceOfWinning, forecastRace, isWon, type Race } from "../odds/race";
import { add, nil, type Score, type Side } from "./Play";
import { SetsPlay, tilt } from "./SetsPlay";

const game: Race = { target: 4, lead: 2 };
const tieBreak: Race = { target: 7, lead: 2 };
const called = ["0", "15", "30", "40"];

/** How much serving adds to the probability of winning a point. */
const advantage = 0.13;

/** Tennis: a set consists of games, in which the sides take turns to serve. */
export class TennisPlay extends SetsPlay {
  server: Side = "home";
  private won = nil;

  get points() {
    const { home, away } = this.won;
    if (this.isTieBreak) return { home: `${home}`, away: `${away}` };
    // Points 4:3 show as "A" and "40"; 4:4 shows "40" for both.
    const call = (own: number, other: number) =>
      own > 3 && own > other ? "A" : called[Math.min(own, 3)]!;
    return { home: call(home, away), away: call(away, home) };
  }

  private get isTieBreak() {
    // Before the first step `sets` is empty, so the pause has to be checked first.
    const set = this.isPause ? nil : this.sets.at(-1)!;
    return set.home === 6 && set.away === 6;
  }

  protected override playPoint(): Side | undefined {
    const winner = this.random.next() < this.chanceWhen(this.server) ? "home" : "away";
    this.won = add(this.won, { ...nil, [winner]: 1 });
    const isGameWon = isWon(this.isTieBreak ? tieBreak : game, this.won.home, this.won.away);
    // In a tie-break the serve passes after points 1, 3, 5 and so on.
    const isTurn = !this.isTieBreak || (this.won.home + this.won.away) % 2 === 1;
    if (isGameWon || (this.isTieBreak && isTurn)) this.server = other(this.server);
    if (!isGameWon) return undefined;
    this.won = nil;
    return winner;
  }

  protected override chanceInSet(period: number, opinion: Score) {
    const chanceOfGame = (server: Side, from: Score, race: Race) => {
      const chance = tilt(this.chanceWhen(server), opinion);
      return chanceOfWinning(forecastRace(race, from, () => chance));
    };
    const fresh = { home: chanceOfGame("home", nil, game), away: chanceOfGame("away", nil, game) };
    const isPresent = period === this.period && !this.isPause;
    const set = isPresent ? this.sets.at(-1)! : nil;
    const played = set.home + set.away;
    const present = isPresent
      ? chanceOfGame(this.server, this.won, this.isTieBreak ? tieBreak : game)
      : fresh[this.server];
    // With home serving at 3:2, the sixth game uses the points already played, the seventh has
    // away serving, the eighth home. The check for the current game comes first so that a
    // tie-break in progress keeps its real score; one still to come takes the average of both
    // servers' chances.
    return (home: number, away: number) => {
      if (home + away === played) return present;
      if (home === 6 && away === 6) return (fresh.home + fresh.away) / 2;
      return fresh[(home + away - played) % 2 === 0 ? this.server : other(this.server)];
    };
  }

  /** The probability that home wins a point. */
  private chanceWhen(server: Side): number {
    // A `chance` of 0.6 becomes 0.73 when home serves and 0.47 when away does.
    return this.chance + (server === "home" ? advantage : -advantage);
  }
}

function other(side: Side): Side {
  return side === "home" ? "away" : "home";
}
