/*
 * Simulates staking of the site's token. Staking and unstaking move an amount between a player's
 * main and staked balances at once, and note the operation in a history per player that the clock
 * later marks as confirmed. Other commands report the balance, history, rewards and the token's
 * rate, and a few routes return fixed market data.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { sayIn, type Text } from "../content/languages";
import { playerOf } from "../players";

const token = "KZQ";

/** The price of one unit of the site's crypto token, in the main currency. */
const price = 0.0412;

const purse = "staked_balance";
const yearlyRate = "12.5";

/** Milliseconds until an operation is confirmed. The balance changes at once. */
const timeToConfirm = 60_000;

const names: Readonly<Record<"Stake" | "Unstake", Text>> = {
  Stake: ["Stake", "Staken", "تخزين"],
  Unstake: ["Unstake", "Zurückholen", "استرداد"],
};

interface Operation extends JsonObject {
  /**
   * 0 until the operation is confirmed, then its id. That's why it isn't read-only.
   */
  order_id: number;
  readonly type: keyof typeof names;
}

/** Staking: players lock up crypto tokens for a reward. */
export function staking(world: World) {
  // Keyed weakly by player, so a history doesn't keep its player in memory.
  const histories = new WeakMap<Player, Operation[]>();
  let lastId = 90_300;

  const historyOf = (player: Player) => {
    const history = histories.get(player) ?? [];
    histories.set(player, history);
    return history;
  };

  /** Adds the command that moves tokens between the main and the staked balance. */
  const move = (type: keyof typeof names) => {
    const [from, to] = type === "Stake" ? ["balance", purse] : [purse, "balance"];
    world.command(type.toLowerCase(), ({ amount }, connection) => {
      const player = playerOf(connection);
      const isToken = player.profile.fields.currency === token;
      // `!(amount > 0)` also catches NaN, which `amount <= 0` would let through.
      if (typeof amount !== "number" || !(amount > 0) || !isToken) {
        throw new Refusal(codes.badRequest);
      }
      const id = ++lastId;
      // The money leaves one balance before it reaches the other, so if this booking throws,
      // nothing has arrived.
      player.book(-amount, `${type.toLowerCase()} ${id}`, from);
      player.book(amount, `${type.toLowerCase()} ${id}, arrived`, to);
      const operation = { id, type, amount, order_id: 0, ...describe(player, world.clock.seconds) };
      // Newest first. The history must hold this very object, since the timer below changes it in
      // place and a copy would stay unconfirmed.
      historyOf(player).unshift(operation);
      world.clock.after(timeToConfirm, () => {
        operation.order_id = id;
      });
      return { result: 0 };
    });
  };
  move("Stake");
  move("Unstake");

  world.command("get_stake_balance", (_params, connection) => {
    const balance = playerOf(connection).balanceOf(purse);
    return { data: { balance, nextReward: "", rate: yearlyRate } };
  });

  world.command("get_stake_history", (_params, connection) => {
    const say = sayIn(connection.session?.language);
    const operations = historyOf(playerOf(connection));
    // The stored type stays the key "Stake" or "Unstake", and just the copy is translated, so a
    // later request can use another language.
    return { data: operations.map((one) => ({ ...one, type: say(names[one.type]) })) };
  });

  world.command("get_stake_rewards", (_params, connection) => {
    const player = playerOf(connection);
    const day = 24 * 60 * 60;
    // Rewards are made up on request: none without a stake, otherwise 0.35, 0.36 and 0.37 for one,
    // two and three days ago.
    return {
      data:
        player.balanceOf(purse) === 0
          ? []
          : [1, 2, 3].map((days) => ({
              ...describe(player, world.clock.seconds - days * day),
              fee: (34 + days) / 100,
            })),
    };
  });

  // The token isn't among the currencies that players can choose, so its rate is added here.
  const findRates = world.commands.get("get_rates");
  // Replaces the handler read just above, so the original must be registered before `staking`
  // runs. Otherwise requests without the token get an empty object.
  world.command("get_rates", (params, connection) => {
    const names = params.currency_name_list;
    if (!Array.isArray(names) || !names.includes(token))
      return findRates?.(params, connection) ?? {};
    return { details: { currencies: [{ currency: token, amount: price, fiat: false }] } };
  });

  // A third-party lending service. Its rates are percentages, multiplied by 10²⁵.
  const markets = (rates: Readonly<Record<string, string>>) => () => ({
    data: Object.entries(rates).map(([name, apy]) => ({ "2": name, apy })),
  });
  // 735 and 23 zeros make 7.35 × 10²⁵, which stands for 7.35 percent.
  const zeros = "0".repeat(23);
  world.route(
    "GET",
    "/belquor/getter-borrow-markets",
    markets({ KZQ: `735${zeros}`, USDT: `412${zeros}` }),
  );
  world.route("GET", "/belquor/getter-supply-markets", markets({ KZQ: `350${zeros}`, USDT: "91" }));

  world.route("GET", "/content/marketdepthbtcav.json", () => ({
    response: {
      entities: [
        { pair_id: "1", pair_name: "btc/usdt", last_price: "67120.5" },
        { pair_id: "7", pair_name: "kzq/usdt", last_price: String(price * 1.08) },
      ],
    },
  }));
}

/**
 * Cutting the ISO text to 19 characters drops the milliseconds and the "Z", so the time is in UTC
 * without saying so.
 */
const describe = (player: Player, seconds: number) => ({
  client_id: String(player.profile.id),
  date: new Date(seconds * 1000).toISOString().slice(0, 19).replace("T", " "),
});
