import type { JsonMap } from "../../src/core/backend/protocol";
import type { Item } from "../ItemStore";
import { Random } from "../Random";
import type { Ground } from "./Game";
import type { Verdict } from "./markets/judgeOutcome";
import { priceOf } from "./odds/priceOf";

interface Runner {
  readonly event: Item;
  readonly strength: number;
}

/** A horse race, from its announcement to its start. */
export class Race {
  readonly item: Item;
  readonly runners: readonly Runner[];
  private readonly watchers: (() => void)[] = [];
  /** From the first to the last. */
  private finish: readonly Item[] = [];

  constructor(
    private readonly ground: Ground,
    random: Random,
    meeting: Item,
    name: string,
    horses: readonly string[],
    start: number,
  ) {
    const { store, nextId } = ground;
    this.item = store.add(
      {
        id: nextId(),
        team1_id: nextId(),
        team1_name: name,
        team2_id: 0,
        team2_name: "",
        start_ts: Math.floor(start / 1000),
        type: 2,
        is_live: 0,
        is_blocked: 0,
        visible_in_prematch: 1,
        show_type: "",
        markets_count: 1,
        game_info: { IsForecastAvailable: true, IsTricastAvailable: true },
      },
      meeting,
    );
    const market = store.add({ id: nextId(), ...winnerMarket }, this.item);
    this.runners = horses.map((name, index) => ({
      event: store.add({ id: nextId(), name, order: index + 1, ...usualRunner }, market),
      strength: random.between(0.2, 1),
    }));
    this.setPrices();
  }

  /** The runner stays at home: the chances of the others rise. */
  withdraw({ event }: Runner) {
    this.ground.store.change(event, { nonrunner: 1, price: 0, sp_enabled: 0 });
    this.setPrices();
  }

  /** It's run, and leaves the programme. */
  end() {
    const random = new Random(this.item.id);
    const times = this.started.map(({ event, strength }) => ({
      event,
      time: -Math.log(1 - random.next()) / strength,
    }));
    this.finish = times.sort((a, b) => a.time - b.time).map(({ event }) => event);
    this.ground.store.remove(this.item);
    for (const tell of this.watchers) tell();
  }

  whenOver(tell: () => void) {
    this.watchers.push(tell);
  }

  /** How a runner will have ended, once the race is over. One that stayed at home costs nobody money. */
  judge(event: Item): () => Verdict {
    return () => {
      const place = this.finish.indexOf(event);
      if (place < 0) return "returned";
      if (place === 0) return "won";
      return place < placesThatPay ? "placed" : "lost";
    };
  }

  private get started(): readonly Runner[] {
    return this.runners.filter(({ event }) => event.fields.nonrunner !== 1);
  }

  private setPrices() {
    const left = this.started;
    const sum = left.reduce((total, { strength }) => total + strength, 0);
    for (const { event, strength } of left) {
      this.ground.store.change(event, { price: priceOf(strength / sum) });
    }
  }
}

/** Bets each way pay for so many places, and so much less than for the first. */
const placesThatPay = 3;
export const placeDivisor = 5;

const winnerMarket: JsonMap = {
  type: "Winner",
  market_type: "Winner",
  name: "Winner",
  display_key: "WINNER",
  col_count: 2,
  cashout: 0,
  order: 1,
  main_order: 1,
  group_id: 1,
  group_name: "Main",
  group_order: 1,
  extra_info: { EachWayPlace: placesThatPay, EachWayK: placeDivisor },
};

const usualRunner: JsonMap = {
  type: "Winner",
  type_1: "Winner",
  ew_allowed: true,
  sp_enabled: 1,
  nonrunner: 0,
};
