import type { Competition } from "../../sport/Competition";
import type { Game, Team } from "../../sport/Game";
import { startPlay } from "../../sport/play/startPlay";
import type { World } from "../../World";
import type { PlayedGame } from "./PlayedGame";

const hour = 3_600_000;
const day = 24 * hour;

/** Maximum number of days that one request can look back. */
const longestLook = 31;

/** Higher than the ids of all current games. */
const firstId = 1_000_000_000;

/**
 * Results of games. Those from before the world began are generated per day, when a day is first
 * requested.
 */
export class Archive {
  private readonly beginning: number;
  private readonly pastDays = new Map<number, readonly PlayedGame[]>();
  private readonly made: PlayedGame[] = [];

  constructor(private readonly world: World) {
    this.beginning = world.clock.now;
  }

  /** Games that started within this time, latest first. */
  list(from: number, to: number): readonly PlayedGame[] {
    const last = Math.floor(Math.min(to, this.beginning) / day);
    const first = Math.max(Math.floor(from / day), last - longestLook);
    const past = Array.from({ length: Math.max(0, last - first + 1) }, (_, index) =>
      this.findDay(first + index),
    );
    return [...past.flat(), ...this.ofProgramme()]
      .filter(({ kickOff }) => kickOff >= from && kickOff <= to)
      .sort((a, b) => b.kickOff - a.kickOff || a.item.id - b.item.id);
  }

  listLive(): readonly PlayedGame[] {
    return [...this.world.sport.games].filter(({ isLive }) => isLive).map(toPlayedGame);
  }

  find(id: number): PlayedGame | undefined {
    if (id >= firstId) return this.made[id - firstId];
    return [...this.ofProgramme(), ...this.listLive()].find(({ item }) => item.id === id);
  }

  private ofProgramme(): readonly PlayedGame[] {
    const { clock, sport } = this.world;
    return sport.playedGames.filter(({ kickOff }) => kickOff <= clock.now).map(toPlayedGame);
  }

  private findDay(number: number): readonly PlayedGame[] {
    const known = this.pastDays.get(number);
    if (known) return known;
    const games = this.world.sport.competitions.flatMap((one) => this.makeUp(one, number));
    this.pastDays.set(number, games);
    return games;
  }

  /** Generates a competition's games of one day. They start between 10:00 and 20:30 UTC. */
  private makeUp(competition: Competition, number: number): PlayedGame[] {
    const { item, sport } = competition;
    const random = this.world.random(`results ${item.id} ${number}`);
    const games: PlayedGame[] = [];
    for (const teams of drawPairs(competition.teams, number)) {
      const [home, away] = teams;
      const kickOff = number * day + Math.floor(random.between(20, 42)) * (hour / 2);
      const play = startPlay(sport.rules, home.strength - away.strength, random);
      if (kickOff + 2 * sport.rules.hours * hour > this.beginning) continue;
      while (!play.isOver) play.step();
      const id = firstId + this.made.length;
      const game = { item: { id }, sport, competition: item, teams, kickOff, play };
      this.made.push(game);
      games.push(game);
    }
    return games;
  }
}

/**
 * Pairs a competition's teams for up to three games on this day. Round robin: the first team stays, the
 * others rotate by one each day.
 */
function drawPairs(teams: readonly Team[], number: number): (readonly [Team, Team])[] {
  const count = Math.min(Math.floor(teams.length / 2), 3);
  const [first, ...others] = teams.slice(0, 2 * count);
  const turn = number % others.length;
  const round = [first!, ...others.slice(turn), ...others.slice(0, turn)];
  return Array.from({ length: count }, (_, index) => [round[index]!, round.at(-1 - index)!]);
}

const toPlayedGame = ({ item, sport, teams, kickOff, play }: Game): PlayedGame => ({
  ...{ item, sport, teams, kickOff, play },
  competition: item.parent!,
});
