/*
 * Lists the bet on a competition's winner as a game with a single market, which holds one event
 * for each team, and keeps its prices moving. The constructor builds these items and publishes the
 * first prices. From then on the clock calls back after 10 to 30 minutes, and each call schedules
 * the next, without an end.
 */
import type { Item } from "../ItemStore";
import type { Ground, Team } from "./Game";
import { priceOf } from "./odds/priceOf";

const minute = 60_000;
const day = 1440 * minute;

/** A bet on the winner of a whole competition. In the data it's a game without a second team. */
export class Outright {
  private readonly runners: { readonly event: Item; weight: number }[];

  constructor(
    private readonly ground: Ground,
    competition: Item,
    teams: readonly Team[],
  ) {
    const { store, nextId, clock, random } = ground;
    const game = store.add(
      {
        id: nextId(),
        team1_id: nextId(),
        team1_name: `${competition.fields.name}, winner`,
        team2_id: 0,
        team2_name: "",
        start_ts: clock.seconds + Math.floor((random.between(20, 40) * day) / 1000),
        type: 2,
        is_live: 0,
        is_blocked: 0,
        visible_in_prematch: 1,
        show_type: "OUTRIGHT",
        markets_count: 1,
      },
      competition,
    );
    const winner = { type: "Winner", market_type: "Winner", name: "Winner", col_count: 2 };
    const group = { group_id: 1, group_name: "Main", group_order: 1, main_order: 1, order: 1 };
    const keys = { display_key: "WINNER", display_sub_key: "OUTRIGHT", cashout: 0 };
    const market = store.add({ id: nextId(), ...winner, ...group, ...keys }, game);
    // The exponential keeps weights positive for negative strengths too. Only ratios count:
    // strength 0.5 weighs exp(1.5), about 4.5 times as much as strength 0.
    this.runners = teams.map(({ name, strength }, index) => ({
      event: store.add({ id: nextId(), type: "Winner", name, order: index + 1 }, market),
      weight: Math.exp(3 * strength),
    }));
    this.move();
  }

  private move() {
    const { clock, random, store } = this.ground;
    for (const runner of this.runners) runner.weight *= random.between(0.97, 1.03);
    // Summed only after all weights have drifted, so that the chances passed to `priceOf` add up
    // to 1.
    const sum = this.runners.reduce((total, { weight }) => total + weight, 0);
    for (const { event, weight } of this.runners) {
      store.change(event, { price: priceOf(weight / sum) });
    }
    clock.after(random.between(10, 30) * minute, () => this.move());
  }
}
