import type { JsonObject } from "../../src/core/backend/protocol";
import type { Item } from "../ItemStore";
import type { Random } from "../Random";
import type { Sport } from "./data/sports";
import { Game, type Ground, type Team } from "./Game";
import type { MarketBook } from "./markets/MarketBook";

/** Games start on a multiple of five minutes. */
const slot = 300_000;

/** A league or a tournament, whose teams play again and again. */
export class Competition {
  readonly teams: Team[] = [];
  private readonly idle: Team[] = [];

  /** `nextName` returns the name for each new team; teams are created when needed. */
  constructor(
    private readonly ground: Ground,
    private readonly games: Set<Game>,
    readonly sport: Sport,
    private readonly book: MarketBook,
    readonly item: Item,
    private readonly nextName: () => string,
  ) {}

  /**
   * Adds a game. `lead` is the time until its start in game lengths, negative for one that is under way.
   */
  schedule(lead: number) {
    const kickOff = this.ground.clock.now + lead * this.sport.rules.hours * 3_600_000;
    this.announce(Math.round(kickOff / slot) * slot);
  }

  /** Adds a game. When it ends, another one is scheduled. */
  announce(kickOff: number): Game {
    const { ground, sport, games } = this;
    const teams = [this.drawTeam(), this.drawTeam()] as const;
    const game = new Game(ground, sport, this.book, this.item, teams, kickOff, this.drawExtras());
    game.onEnd = () => {
      games.delete(game);
      this.idle.push(...teams);
      this.schedule(drawLead(ground.random));
    };
    games.add(game);
    game.start();
    return game;
  }

  private drawTeam(): Team {
    const { random, nextId } = this.ground;
    // With at least four idle teams, the same two rarely meet twice in a row.
    while (this.idle.length < 4) {
      const team = { id: nextId(), name: this.nextName(), strength: random.between(-1, 1) };
      this.teams.push(team);
      this.idle.push(team);
    }
    return this.idle.splice(Math.floor(random.next() * this.idle.length), 1)[0]!;
  }

  private drawExtras(): JsonObject {
    const { random, nextId } = this.ground;
    return {
      promoted: this.item.fields.favorite === true && random.next() < 0.5,
      is_stat_available: random.next() < 0.5,
      ...(random.next() < 0.3 && { video_provider: random.pick([1, 46]) }),
      // Some football games are covered by the third-party bet builder.
      sportcast_id: this.sport.id === 1 && random.next() < 0.4 ? nextId() : 0,
    };
  }
}

/**
 * Time between a game's announcement and its start, in game lengths. Mostly short, sometimes days: so
 * over a quarter of all games are live at any time.
 */
function drawLead(random: Random): number {
  return random.next() < 0.9 ? random.between(0.1, 1.1) : random.between(6, 36);
}

/**
 * Time until the start of a world's first games. They were announced before it began, so only a part of
 * the usual time is left.
 */
export function drawRestOfLead(random: Random): number {
  return random.next() * (random.next() < 0.2 ? random.between(0.4, 1.1) : random.between(12, 36));
}
