import type { Item } from "../ItemStore";
import { Random } from "../Random";
import {
  dogs,
  greyhoundRegions,
  horses,
  type Meeting,
  meetings,
  people,
  type RaceKind,
  raceNames,
  racingSports,
} from "./data/meetings";
import type { Ground } from "./Game";
import { Race } from "./Race";

const minute = 60_000;

/** The first race starts at the next multiple of this. */
const slot = 10 * minute;

/** Time from a race's start until it's removed. */
const length = 3 * minute;

/** Prices only move this long before the start. */
const busyTime = 30 * minute;

const names: Readonly<Record<RaceKind, readonly string[]>> = {
  horses,
  greyhounds: dogs,
  futureRaces: horses,
  specials: people,
};

export class Racecourse {
  readonly races = new Set<Race>();
  // A generator of its own, so that the games' random numbers don't depend on the races.
  private readonly random = new Random(31);
  private count = 0;

  constructor(private readonly ground: Ground) {
    const { clock } = ground;
    const next = (Math.floor(clock.now / slot) + 1) * slot;
    const places = new Map<string, Item>();
    for (const meeting of meetings) {
      const item = this.addMeeting(meeting, places);
      for (let index = 0; index < meeting.races; index++) {
        this.announce(meeting, item, next + (meeting.first + index * meeting.every) * minute);
      }
    }
    clock.every(5000, () => this.moveMarket());
  }

  next(kind: RaceKind): Race {
    const [next] = [...this.races]
      .filter((race) => race.kind === kind && race.item.fields.is_blocked === 0)
      .sort((one, other) => startOf(one) - startOf(other));
    if (!next) throw new RangeError(`There's no race of ${kind}`);
    return next;
  }

  private addMeeting(meeting: Meeting, places: Map<string, Item>): Item {
    const { store, nextId } = this.ground;
    const { kind, region, course, hasBestOdds = false } = meeting;
    const find = (path: readonly string[], add: () => Item) => {
      const key = path.join(", ");
      const item = places.get(key) ?? add();
      places.set(key, item);
      return item;
    };
    // Type 4 keeps races out of the lists of games: they have pages of their own.
    const sport = find([kind], () => store.add({ ...racingSports[kind], order: 99, type: 4 }));
    const regionItem = find([kind, region], () => {
      const id = (kind === "greyhounds" && greyhoundRegions[region]) || nextId();
      const alias = region.replaceAll(" ", "");
      return store.add({ id, name: region, alias, order: sport.children.size + 1 }, sport);
    });
    return find([kind, region, course], () => {
      const order = regionItem.children.size + 1;
      return store.add({ id: nextId(), name: course, order, bog: hasBestOdds }, regionItem);
    });
  }

  private announce(meeting: Meeting, item: Item, start: number) {
    const { clock } = this.ground;
    const { kind } = meeting;
    const place = this.count++;
    const race = new Race(this.ground, this.random, {
      ...{ kind, meeting: item, start },
      name: raceNames[kind][place % raceNames[kind].length]!,
      runners: this.drawRunners(kind, place),
      hasExtraPlaces: place % 3 === 0 && kind === "horses",
    });
    // The first race keeps all its runners and prices: tests bet on it.
    if (place % 3 === 1 && kind !== "specials") race.takePriceBack(race.runners[2]!);
    if (place % 3 === 2 && kind !== "specials") race.withdraw(race.runners.at(-1)!);
    this.races.add(race);
    clock.after(start - 2 * minute - clock.now, () => race.tell("Going to post"));
    clock.after(start - clock.now, () => race.tell("Off"));
    clock.after(start + length - clock.now, () => {
      race.end();
      this.races.delete(race);
      this.announce(meeting, item, start + meeting.again * minute);
    });
  }

  private drawRunners(kind: RaceKind, place: number): readonly string[] {
    const all = names[kind];
    const count = kind === "greyhounds" ? 6 : 6 + Math.floor(this.random.next() * 5);
    return Array.from({ length: count }, (_, index) => all[(place * 7 + index) % all.length]!);
  }

  /** Moves one race at a time: moving all at once would slow the tests down. */
  private moveMarket() {
    const soon = this.ground.clock.now + busyTime;
    const busy = [...this.races].filter(
      (race) => race.item.fields.is_blocked === 0 && startOf(race) < soon,
    );
    if (busy.length > 0) this.random.pick(busy).moveMarket(this.random);
  }
}

const startOf = ({ item }: Race) => Number(item.fields.start_ts) * 1000;
