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

/** What a small world has a game or two of: the sports told in full, and one played on a screen. */
const smallSports = [1, 2, 3, 4, 5, 71];

/** For each game that is being played, so many are yet to come. */
const comingPerLive = 2.6;

/** Each of the first sports has two favourite competitions. */
const sportsWithFavorites = 6;

/** The last competition of each of the first sports belongs to the Olympics. */
const olympicSports = 5;

/** Shared by all worlds: it holds nothing that changes. */
const books = new Map<Sport, MarketBook>();

/** All that can be bet on: the games being played, those to come, and the next ones after them. */
export class Programme {
  readonly store = new ItemStore(levels, "game");
  readonly games = new Set<Game>();
  /** By the ids of games that are over, as far as somebody has bet on them. */
  readonly finalScores = new Map<number, string>();
  readonly racecourse: Racecourse;
  readonly competitions: Competition[] = [];
  /** Those that have ended since the world began. */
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

  /** The first game of a sport that is being played, or that is yet to come. */
  find(sport: number, when: "live" | "coming"): Game {
    for (const game of this.games) {
      // One that is over stays for a moment.
      const isWanted = when === "live" ? game.isLive : game.kickOff > this.ground.clock.now;
      if (game.sport.id === sport && isWanted) return game;
    }
    throw new RangeError(`There's no ${when} game of sport ${sport}`);
  }

  /** One more game of a sport. It starts in so many minutes, or did when these are below 0. */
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

  /** Makes an evening: some competitions are in full swing, the others play in the next days. */
  private fill(competitions: readonly Competition[], live: number, coming: number) {
    const { random } = this.ground;
    const pick = (index: number) => competitions[index % competitions.length]!;
    for (let index = 0; index < live; index++) pick(Math.floor(index / 6)).schedule(-random.next());
    for (let index = 0; index < coming; index++) pick(index).schedule(drawRestOfLead(random));
    const { item, teams } = competitions[0]!;
    if (item.fields.favorite) new Outright(this.ground, item, teams);
  }
}
