/*
 * Simulates progressive jackpots and serves them over a socket. Each plan gets a list of pools,
 * which a timer grows and now and then pays out. Clients subscribe to ids, kept per connection in
 * `connections`, and at each tick they are sent the new state of those ids. The first reply and
 * the later messages are both built by `update`, so they have the same form.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { AuxiliaryConnection } from "../../AuxiliaryEndpoint";
import type { Catalog } from "../../casino/Catalog";
import { catalogRoot, pageOf } from "../../casino/catalogPages";
import { lazy } from "../../lazy";
import type { Random } from "../../Random";
import type { World } from "../../World";

interface Win {
  readonly amount: number;
  /**
   * In milliseconds, like the clock's `now`.
   */
  readonly at: number;
  readonly player: number;
  readonly game: string;
}

/** One of a jackpot's amounts. It grows with each bet, and starts over when somebody wins it. */
class Pool {
  private amount: number;
  private biggest?: Win;
  private last?: Win;
  private count = 0;
  private total = 0;

  constructor(
    private readonly id: number,
    private readonly name: string,
    private readonly start: number,
    now: number,
    random: Random,
  ) {
    this.amount = start * random.between(1.2, 2);
    // Gives the pool a past of four wins, 30, 21, 12 and 3 days ago, so that it has a biggest and
    // a last win from the beginning.
    for (let day = 30; day > 0; day -= 9)
      this.pay(random, now - day * 86_400_000, random.next() * 3);
  }

  /**
   * The chance of a win per call is 0.025 divided by the root of the start. At one call per
   * second, a start of 250 means a win about every 10 minutes, and 90,000 one about every 3 hours
   * and 20 minutes.
   */
  grow(random: Random, now: number) {
    this.amount += this.start * random.between(0.000_001, 0.000_02);
    // Small jackpots are won every few minutes, large ones every few hours.
    if (random.next() < 0.5 / Math.sqrt(this.start) / 20) this.pay(random, now);
  }

  tell(): JsonObject {
    return {
      Id: this.id,
      Name: this.name,
      Order: this.id,
      DisplayName: this.name,
      CollectedAmount: cents(this.amount),
      TotalWinCount: this.count,
      TotalWinAmount: cents(this.total),
      JackPotPoolStat: {
        BiggestJackpotWin: tellWin(this.biggest),
        LastJackPotWin: tellWin(this.last),
      },
    };
  }

  /**
   * Records a win. With the default share of 1 the whole pool is paid and starts over; the
   * constructor passes random shares instead, which leave the current amount as it is.
   */
  private pay(random: Random, at: number, share = 1) {
    const player = Math.floor(random.between(1_000_000, 99_999_999));
    // A win is never below the start: a pool that holds 400 with a start of 250 pays 250 at a
    // share of 0.5, not 200.
    const amount = Math.max(this.start, this.amount * share);
    const win = { amount, at, player, game: random.pick(["Glass Harbor", "Copper Comet"]) };
    this.last = win;
    if (amount > (this.biggest?.amount ?? 0)) this.biggest = win;
    this.count += 1;
    this.total += amount;
    if (share === 1) this.amount = this.start;
  }
}

const cents = (amount: number) => Math.round(amount * 100) / 100;

/** Before the first win, the feed sends one with zeros and empty texts. */
const tellWin = (win: Win | undefined): JsonObject => ({
  Amount: cents(win?.amount ?? 0),
  CreationDate: win ? new Date(win.at).toISOString().slice(0, 19) : "",
  GameId: win ? 401_001 : 0,
  GameName: win?.game ?? "",
  PlayerId: win?.player ?? 0,
});

const weCareId = 700;
/** Jackpot ids by the request's `SourceId`; the first list is for requests without one. */
const idsBySource: Readonly<Record<string, readonly number[]>> = {
  "": [701, 702],
  5: [703],
  11: [weCareId],
};

/**
 * Names for a jackpot's pools by their position in `starts`. A fifth pool would get an empty name.
 */
const levels = ["Mega", "Major", "Minor", "Mini"];

interface Plan {
  readonly id: number;
  readonly name: string;
  /** Name of the provider whose jackpot it is. Unset: the partner's own. */
  readonly kind?: string;
  /** The starting amount of each pool. */
  readonly starts: readonly number[];
}

/**
 * A jackpot's pools are found by its position in this list, not by its id. Empty `starts` give a
 * jackpot without pools.
 */
const plans: readonly Plan[] = [
  { id: weCareId, name: "We care", starts: [40_000] },
  { id: 701, name: "Nordlume", starts: [90_000, 15_000, 2000, 250] },
  { id: 702, name: "Ninth Bell", starts: [20_000] },
  { id: 703, name: "Late Lantern", starts: [] },
  { id: 12, name: "Brass Games", kind: "brassgames", starts: [50_000, 5000] },
  { id: 15, name: "Orlandt JackPot", kind: "quillgames", starts: [8000, 900, 75] },
];

/** Jackpots and their winners, pushed over a web socket. They only grow while a client is subscribed. */
export function casinoJackpots(world: World, catalog: () => Catalog) {
  // The first call of `describe` creates the pools and starts the timer. The timer uses
  // `connections` and `feed`, which are declared further down, so this must not run before the
  // whole function has.
  const jackpots = lazy(() => {
    const random = world.random("jackpots");
    const pools = plans.map(({ starts }) =>
      starts.map((start, at) => new Pool(at + 1, levels[at] ?? "", start, world.clock.now, random)),
    );
    world.clock.every(1000, () => {
      if (connections.size === 0) return;
      // All pools grow, also those of jackpots that nobody has subscribed to.
      for (const pool of pools.flat()) pool.grow(random, world.clock.now);
      for (const [connection, wanted] of connections) {
        // Clients that have left are noticed only here, at the next tick. Deleting from a Map
        // while looping over it is allowed.
        if (!feed.connections.has(connection)) connections.delete(connection);
        else for (const [id, currency] of wanted) connection.tell(update(id, currency));
      }
    });
    return pools;
  });
  /** Each client's subscribed jackpots, with the currency for each. */
  const connections = new Map<AuxiliaryConnection, Map<number, Json>>();

  // The partner's own jackpots and those of providers differ in their field names, so `kind`
  // decides which set is sent.
  const describe = ({ id, name, kind }: Plan, currency: Json): JsonObject => ({
    ...(kind
      ? { JackPotId: id, ProviderName: name, UuuId: `feed-${id}`, id: null }
      : { Id: id, Name: name, UuuId: "", JackpotId: id }),
    Kind: kind ?? "",
    Currency: currency,
    CurrencyFraction: 2,
    HasGamble: false,
    IsNotified: false,
    PoolGroup: {
      PoolList:
        jackpots()[plans.findIndex((plan) => plan.id === id)]?.map((pool) => pool.tell()) ?? [],
    },
  });
  const update = (id: number, currency: Json): JsonObject => {
    const plan = plans.find((plan) => plan.id === id);
    // Pushed messages answer no particular request, so this is a fixed name that depends on the
    // kind of jackpot, even in the reply to `subscribe`. An unknown id still gets status 200, but
    // with null as its data.
    const RequestId = plan?.kind ? "SUBSCRIBE_EXTERNAL_JECKPOT" : "SUBSCRIBE_JECKPOT";
    return { Status: 200, RequestId, Data: plan ? describe(plan, currency) : null };
  };

  const feed = world.socket("/jackpots", ({ Command, RequestId = null, Data }, connection) => {
    const { Currency = "EUR", SourceId, JackPotId = null } = Data as JsonObject;
    // Adds to what the client already follows. Following an id again only replaces its currency.
    const follow = (ids: readonly Json[]) => {
      const wanted = connections.get(connection) ?? new Map<number, Json>();
      connections.set(connection, wanted);
      for (const id of ids) wanted.set(Number(id), Currency);
    };
    // Returns only ids. Without a `SourceId` these are 701 and 702, and an unknown source gets an
    // empty list.
    if (Command === "getjackpots") {
      return { Status: 200, RequestId, Data: idsBySource[String(SourceId ?? "")] ?? [] };
    }
    if (Command === "externaljackpotlist") {
      const external = plans.filter(({ kind }) => kind).map((plan) => describe(plan, Currency));
      return { Status: 200, RequestId, Data: external };
    }
    if (Command === "subscribe") {
      follow([JackPotId]);
      return update(Number(JackPotId), Currency);
    }
    if (Command !== "subscribetoexternaljackpot") return { Status: 0, RequestId };
    follow(Array.isArray(JackPotId) ? JackPotId : []);
    return undefined;
  });

  world.route("POST", "/api/Client/GetPlayerJackPotHistory", () => ({
    Result: [4_481_027, 90_417_338, 7_730_115, 12_094_551].map((PlayerId, index) => ({
      PlayerId,
      CurrencyId: "EUR",
      Amount: 96_400.4 / (index * index + 1),
      Date: new Date(world.clock.now - index * 3_600_000).toISOString(),
    })),
  }));

  world.route("GET", `${catalogRoot}/jackpots/:key/games/pages/:page`, ({ segments }) => {
    // A key that is no provider's name gives -1. The page then shows games of category 59, without
    // those whose id is divisible by 3: 1021 could appear, 1023 could not.
    const provider = catalog().providers.findIndex(({ name }) => name === segments.key);
    const games = catalog().games.filter((game) =>
      provider < 0 ? game.categories.includes(59) && game.id % 3 > 0 : game.provider === provider,
    );
    return pageOf(games, segments.page, ({ item }) => item);
  });
}
