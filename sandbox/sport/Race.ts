import type { JsonObject } from "../../src/core/backend/protocol";
import type { Item } from "../ItemStore";
import { partnerId } from "../partnerId";
import { Random } from "../Random";
import type { RaceKind } from "./data/meetings";
import type { Ground } from "./Game";
import type { Verdict } from "./markets/settleOutcome";
import { priceOf } from "./odds/priceOf";

interface Runner {
  readonly event: Item;
  /** The number on the runner's back. */
  readonly number: number;
  strength: number;
  /** False if bets are only accepted at the starting price. */
  hasPrice: boolean;
}

interface Plan {
  readonly kind: RaceKind;
  readonly meeting: Item;
  readonly name: string;
  readonly runners: readonly string[];
  /** Milliseconds since the epoch. */
  readonly start: number;
  /** Whether each-way bets pay for one more place than usual. */
  readonly hasExtraPlaces: boolean;
}

/** What has to happen for an outcome to win: its runner wins the race, unless a field below is set. */
interface Offer {
  readonly runner: Runner;
  readonly isOnPlace?: true;
  /** The runner only has to beat this one. */
  readonly rival?: Runner;
}

/** Number of head-to-head bets: first against second runner, third against fourth… */
const matchBets = 3;

/** How many earlier prices are shown for each runner. */
const toldPrices = 4;

export class Race {
  readonly item: Item;
  readonly kind: RaceKind;
  readonly runners: readonly Runner[];
  private readonly offers = new Map<Item, Offer>();
  private readonly watchers: (() => void)[] = [];
  private readonly eachWayPlaces: number;
  /** The result, winner first; empty before the end. */
  private finish: readonly Runner[] = [];

  constructor(
    private readonly ground: Ground,
    random: Random,
    { kind, meeting, name, runners, start, hasExtraPlaces }: Plan,
  ) {
    const { store, nextId } = ground;
    const isRun = kind === "horses" || kind === "greyhounds";
    this.kind = kind;
    this.eachWayPlaces = hasExtraPlaces ? extraPlaces.ManualEachWayPlace : placesThatPay;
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
        markets_count: isRun ? 2 + matchBets : 1,
        game_info: { IsForecastAvailable: isRun, IsTricastAvailable: isRun },
      },
      meeting,
    );
    const terms = { EachWayPlace: placesThatPay, EachWayK: placeDivisor };
    const winner = this.addMarket("Winner", 1, {
      extra_info: hasExtraPlaces ? { ...terms, ManualTerms: [extraPlaces] } : terms,
    });
    this.runners = runners.map((name, index) => {
      const number = index + 1;
      const fields = { name, order: number, original_order: number, ...usualRunner };
      const event = store.add({ id: nextId(), ...fields, sp_enabled: isRun ? 1 : 0 }, winner);
      const runner = { event, number, strength: random.between(0.2, 1), hasPrice: true };
      this.offers.set(event, { runner });
      return runner;
    });
    if (isRun) this.addOtherMarkets();
    this.setPrices();
  }

  /** Withdraws a runner from the race. The others' chances rise, so their prices fall. */
  withdraw(runner: Runner) {
    this.ground.store.change(runner.event, { nonrunner: 1, price: 0, sp_enabled: 0 });
    this.setPrices();
  }

  /** Removes the runner's price. Bets are then only accepted at the starting price. */
  takePriceBack(runner: Runner) {
    runner.hasPrice = false;
    this.setPrices();
  }

  /** Simulates other people's bets, which change the prices. */
  moveMarket(random: Random) {
    const runner = random.pick(this.runners);
    runner.strength = Math.min(1, Math.max(0.1, runner.strength * random.between(0.85, 1.18)));
    this.setPrices();
  }

  /** Publishes the race's status. A race that is off accepts no bets. */
  tell(status: "Going to post" | "Off") {
    const info = { horse_xml: { Status: status } };
    this.ground.store.change(this.item, { info, is_blocked: status === "Off" ? 1 : 0 });
  }

  /** Draws the result, removes the race and notifies the listeners. */
  end() {
    const random = new Random(this.item.id);
    const times = this.started.map((runner) => ({
      runner,
      time: -Math.log(1 - random.next()) / runner.strength,
    }));
    this.finish = times.sort((a, b) => a.time - b.time).map(({ runner }) => runner);
    this.ground.store.remove(this.item);
    for (const tell of this.watchers) tell();
  }

  whenOver(tell: () => void) {
    this.watchers.push(tell);
  }

  /**
   * Returns a function that settles the outcome once the race is over. Stakes on non-runners are
   * returned.
   */
  judge(event: Item): () => Verdict {
    const offer = this.offers.get(event);
    return () => {
      if (!offer) return "returned";
      const place = this.finish.indexOf(offer.runner);
      if (offer.rival) {
        const other = this.finish.indexOf(offer.rival);
        if (place < 0 || other < 0) return "returned";
        return place < other ? "won" : "lost";
      }
      if (place < 0) return "returned";
      if (offer.isOnPlace) return place < placesThatPay ? "won" : "lost";
      if (place === 0) return "won";
      return place < this.eachWayPlaces ? "placed" : "lost";
    };
  }

  /**
   * Settles a forecast: returns one function for each predicted runner. All stakes are returned if one
   * of them didn't run.
   */
  judgeForecast(
    events: readonly Item[],
    { places, isAnyOrder }: { readonly places: number; readonly isAnyOrder: boolean },
  ): readonly (() => Verdict)[] {
    return events.map((event, index) => () => {
      if (events.some((one) => this.placeOf(one) < 0)) return "returned";
      const place = this.placeOf(event);
      return (isAnyOrder ? place < places : place === index) ? "won" : "lost";
    });
  }

  /** The price for this runner's place in a forecast, against all that finished behind it. */
  forecastPriceOf(event: Item): number {
    const [runner, ...others] = this.finish.slice(Math.max(0, this.placeOf(event)));
    return runner ? priceOf(runner.strength / sumStrength([runner, ...others])) : 0;
  }

  /** The starting price. Final once the race is off. */
  startingPriceOf(event: Item): number {
    const runner = this.offers.get(event)?.runner;
    return runner ? priceOf(this.chanceOf(runner)) : 0;
  }

  /** Index in the result: 0 is the winner, -1 a non-runner. */
  private placeOf(event: Item): number {
    return this.finish.findIndex((runner) => runner.event === event);
  }

  private get started(): readonly Runner[] {
    return this.runners.filter(({ event }) => event.fields.nonrunner !== 1);
  }

  private chanceOf({ strength }: Runner): number {
    return strength / sumStrength(this.started);
  }

  private addMarket(name: string, order: number, fields: JsonObject): Item {
    const { store, nextId } = this.ground;
    const type = name.replaceAll(" ", "");
    const market = { ...usualMarket, type, market_type: type, name, order, ...fields };
    return store.add({ id: nextId(), ...market }, this.item);
  }

  private addOtherMarkets() {
    const { store, nextId } = this.ground;
    const place = this.addMarket("Place", 2, { display_key: "PLACE" });
    for (const [index, runner] of this.runners.entries()) {
      const { name } = runner.event.fields;
      const event = store.add({ id: nextId(), name, order: index + 1, type: "Place" }, place);
      this.offers.set(event, { runner, isOnPlace: true });
    }
    const match = { type: "MatchDud", market_type: "MatchDud", display_key: "MATCHDUD" };
    for (let bet = 0; bet < matchBets; bet++) {
      const pair = this.runners.slice(2 * bet, 2 * bet + 2) as [Runner, Runner];
      const name = pair.map(({ event }) => event.fields.name).join(" against ");
      const duel = this.addMarket(name, 3 + bet, match);
      for (const [index, runner] of pair.entries()) {
        const { name, order } = runner.event.fields;
        const event = store.add({ id: nextId(), name, order, type: "MatchDud" }, duel);
        this.offers.set(event, { runner, rival: pair[1 - index] });
      }
    }
  }

  private setPrices() {
    const left = this.started;
    for (const [event, { runner, isOnPlace, rival }] of this.offers) {
      if (!left.includes(runner) || (rival && !left.includes(rival))) {
        this.ground.store.change(event, { price: 0 });
        continue;
      }
      const chance = rival
        ? runner.strength / (runner.strength + rival.strength)
        : this.chanceOf(runner);
      if (isOnPlace) this.setPrice(event, Math.min(0.9, chance * placesThatPay * 0.85));
      else if (rival || runner.hasPrice) this.setPrice(event, chance);
      else this.ground.store.change(event, { price: 0 });
    }
  }

  private setPrice(event: Item, chance: number) {
    const price = priceOf(chance);
    if (price === event.fields.price) return;
    const { PriceHistory = [] } = (event.fields.extra_info ?? {}) as {
      PriceHistory?: JsonObject[];
    };
    const told = [...PriceHistory, { Price: price, IsNonRunner: false }].slice(-toldPrices);
    this.ground.store.change(event, { price, extra_info: { PriceHistory: told } });
  }
}

const sumStrength = (runners: readonly Runner[]): number =>
  runners.reduce((total, { strength }) => total + strength, 0);

/** Terms of each-way bets: how many places pay, and the fraction of the winner's price for them. */
const placesThatPay = 3;
export const placeDivisor = 5;

/** Terms that the partner has set for single races. */
const extraPlaces = {
  PartnerId: partnerId,
  ManualEachWayPlace: placesThatPay + 1,
  ManualEachWayK: placeDivisor,
};

const usualMarket: JsonObject = {
  display_key: "WINNER",
  col_count: 2,
  cashout: 0,
  main_order: 1,
  group_id: 1,
  group_name: "Main",
  group_order: 1,
};

const usualRunner: JsonObject = {
  type: "Winner",
  type_1: "Winner",
  ew_allowed: true,
  nonrunner: 0,
};
