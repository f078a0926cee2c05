import type { Clock } from "../Clock";
import { type Item, ItemStore } from "../ItemStore";
import type { Random } from "../Random";
import { Competition, drawRestOfLead } from "./Competition";
import { leagues } from "./data/leagues";
import { nameCompetition, nameTeam } from "./data/names";
import { type Region, regions } from "./data/regions";
import { electronicSports, type Sport, sports } from "./data/sports";
import type { Game, Ground } from "./Game";
import { MarketBook } from "./markets/MarketBook";
import { Outright } from "./Outright";
import { Racecourse } from "./Racecourse";

const levels = ["sport", "region", "competition", "game", "market", "event"];

/** The sports of a small world, each with one or two live games: the five biggest and an e-sport. */
const smallSports = [1, 2, 3, 4, 5, 71];

/** Ratio of coming games to live ones. */
const comingPerLive = 2.6;

/** How many of the first sports have two favourite competitions. */
const sportsWithFavorites = 6;

/** How many of the first sports have a competition at the Olympics: their last one. */
const olympicSports = 5;

/** The definitions of each sport's markets, shared by all worlds: they never change. */
const books = new Map<Sport, MarketBook>();

/** Everything that can be bet on. Each game that ends is followed by a new one. */
export class Programme {
  readonly store = new ItemStore(levels, "game");
  readonly games = new Set<Game>();
  /** Final scores by game id, only of games with bets. */
  readonly finalScores = new Map<number, string>();
  readonly racecourse: Racecourse;
  readonly competitions: Competition[] = [];
  /** Games that have ended since the world began. */
  readonly playedGames: Game[] = [];
  private readonly ground: Ground;

  constructor(clock: Clock, random: Random, size: "small" | "busy") {
    let lastId = 1000;
    const { store, playedGames } = this;
    this.ground = { clock, random, store, playedGames, nextId: () => ++lastId };
    for (const [index, sport] of [...sports, ...electronicSports].entries()) {
      if (size === "busy") this.addSport(sport, index + 1, sport.live);
      else if (smallSports.includes(sport.id)) {
        this.addSport(sport, index + 1, Math.ceil(sport.live / 100));
      }
    }
    this.racecourse = new Racecourse(this.ground);
  }

  /** Finds the first live or coming game of a sport. */
  find(sport: number, when: "live" | "coming"): Game {
    for (const game of this.games) {
      // Compares the kick-off, since ended games stay listed for a moment.
      const isWanted = when === "live" ? game.isLive : game.kickOff > this.ground.clock.now;
      if (game.sport.id === sport && isWanted) return game;
    }
    throw new RangeError(`There's no ${when} game of sport ${sport}`);
  }

  /** Adds a game that starts in so many minutes; a negative number adds a live one. */
  add(sport: number, minutes: number): Game {
    const competition = this.competitions.find((one) => one.sport.id === sport);
    if (!competition) throw new RangeError(`There's no sport ${sport}`);
    return competition.announce(this.ground.clock.now + minutes * 60_000);
  }

  private addSport(sport: Sport, order: number, live: number) {
    const { id, name, alias, rules } = sport;
    const type = electronicSports.includes(sport) ? 0 : 2;
    const item = this.store.add({ id, name, alias, order, type });
    const coming = Math.round(live * comingPerLive);
    const count = Math.ceil((live + coming) / 10) + 2;
    const book = books.get(sport) ?? new MarketBook(rules.score, rules.period);
    books.set(sport, book);
    const teams = new Map<Region, number>();
    const nameNext = (region: Region) => {
      const index = teams.get(region) ?? 0;
      teams.set(region, index + 1);
      return nameTeam(rules.naming, region, index);
    };
    const competitions = Array.from({ length: count }, (_, index) =>
      this.addCompetition(item, sport, book, index, nameNext),
    );
    this.competitions.push(...competitions);
    if (order <= olympicSports) {
      const { item } = competitions.at(-1)!;
      this.store.change(item, { name: "Summer Games", info: { is_olympic: true } });
    }
    this.fill(competitions, live, coming);
  }

  private addCompetition(
    sportItem: Item,
    sport: Sport,
    book: MarketBook,
    index: number,
    nameNext: (region: Region) => string,
  ): Competition {
    const league = leagues.filter(({ sport: id }) => id === sport.id)[index];
    const region =
      regions.find(({ alias }) => alias === league?.region) ?? regions[index % regions.length]!;
    const order = sportItem.fields.order as number;
    const isFavorite = order <= sportsWithFavorites && index < 2;
    const item = this.store.add(
      {
        id: this.ground.nextId(),
        name: league?.name ?? nameCompetition(sport.rules.naming, region, sport.id + index),
        order: index + 1,
        cloud_available: index % 3 === 0,
        ...(isFavorite && { favorite: true, favorite_order: 2 * order + index }),
      },
      this.findRegion(sportItem, region),
    );
    const known = [...(league?.teams ?? [])];
    const nextName = () => known.shift() ?? nameNext(region);
    return new Competition(this.ground, this.games, sport, book, item, nextName);
  }

  private findRegion(sport: Item, { name, alias }: Region): Item {
    for (const item of sport.children.values()) if (item.fields.alias === alias) return item;
    const order = regions.findIndex((region) => region.alias === alias) + 1;
    return this.store.add({ id: this.ground.nextId(), name, alias, order }, sport);
  }

  /**
   * Creates the first games. Live ones are concentrated in a few competitions, coming ones spread over
   * all.
   */
  private fill(competitions: readonly Competition[], live: number, coming: number) {
    const { random } = this.ground;
    const pick = (index: number) => competitions[index % competitions.length]!;
    for (let index = 0; index < live; index++) pick(Math.floor(index / 6)).schedule(-random.next());
    for (let index = 0; index < coming; index++) pick(index).schedule(drawRestOfLead(random));
    const { item, teams } = competitions[0]!;
    if (item.fields.favorite) new Outright(this.ground, item, teams);
  }
}
