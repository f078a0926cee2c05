import type { Item } from "../ItemStore";
import { Random } from "../Random";
import type { Ground } from "./Game";
import { Race } from "./Race";

const minute = 60_000;

/** From one race to the next. */
const pause = 10 * minute;

/** So many are announced at a time. */
const announced = 4;

const names = ["Copper Lane Handicap", "Harbour Stakes", "Saltmarsh Cup", "Lantern Novices’ Chase"];

const horses = [
  "Harbour Light",
  "Sixpence for the Ferryman of Upper Saltmarsh",
  "Copper Lane",
  "Quiet Arithmetic",
  "Miss Lantern",
  "Tin Whistle",
  "Northern Ledger",
  "Paper Moon",
  "Old Ferry Road",
  "Second Thoughts",
];

const fewestRunners = 6;

/** A day at the races, on one course. */
export class Racecourse {
  readonly races = new Set<Race>();
  // Of its own: the games draw the same numbers with races and without.
  private readonly random = new Random(31);
  private readonly meeting: Item;
  private count = 0;

  constructor(private readonly ground: Ground) {
    const { store, nextId, clock } = ground;
    // Races have pages of their own: lists of games leave sports of this type out.
    const sport = store.add({
      id: 31,
      name: "Horse racing",
      alias: "HorseRacing",
      order: 99,
      type: 4,
    });
    const isles = { id: nextId(), name: "Northern Isles", alias: "NorthernIsles", order: 1 };
    const region = store.add(isles, sport);
    this.meeting = store.add({ id: nextId(), name: "Saltmarsh Downs", order: 1 }, region);
    const next = (Math.floor(clock.now / pause) + 1) * pause;
    for (let index = 0; index < announced; index++) this.announce(next + index * pause);
  }

  private announce(start: number) {
    const { clock, store } = this.ground;
    const name = names[this.count++ % names.length]!;
    const runners = horses.slice(
      0,
      Math.floor(this.random.between(fewestRunners, horses.length + 1)),
    );
    const race = new Race(this.ground, this.random, this.meeting, name, runners, start);
    this.races.add(race);
    clock.after(start - clock.now, () => store.change(race.item, { is_blocked: 1 }));
    clock.after(start + 3 * minute - clock.now, () => {
      race.end();
      this.races.delete(race);
      this.announce(start + announced * pause);
    });
  }
}
