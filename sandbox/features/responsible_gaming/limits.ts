/*
 * Registers the commands that tell and change a player's limits on deposits, stakes, losses and
 * the balance. Stakes and losses share one pair of handlers, driven by a table per kind of limit,
 * while deposits and the balance have handlers of their own. The handlers find the player of the
 * connection and then that player's `LimitBook`, which holds the limits and tells what is left of
 * them. `tell` turns the book's figures into the keys of an answer, and both commands that set
 * deposit limits end in `setDepositLimits`.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { playerOf } from "../players";
import type { Assistant } from "./assistant";
import { type KindName, type LimitBook, type Period, periodTypes, readLimit } from "./LimitBook";

/**
 * Partial, because the kinds differ in their periods: losses have no `single` key, for example. A
 * period without a key is neither told nor set.
 */
type Keys = Partial<Record<Period, string>>;

/** One kind of limit, with its commands and their keys. */
interface LimitTable {
  /**
   * The name under which the `LimitBook` keeps these limits. Both handlers pass it on, so what
   * `set` stores is what `get` finds.
   */
  readonly kind: KindName;
  readonly get: string;
  readonly set: string;
  /** Keys in the answer: the limits, and what is left of them. */
  readonly limits: Keys;
  /**
   * The tables leave out `single` here even for bets: a limit per bet has no running total that
   * could be used up.
   */
  readonly remaining: Keys;
  /**
   * Keys in the request of `set`. They differ from those of the answer: a limit sent as
   * `daily_loss` is told as `DailyLoss`.
   */
  readonly params: Keys;
}

/**
 * Sport and casino have the same keys for losses, in the request as well as in the answer. Only
 * the name of the command tells the two products apart.
 */
const lossLimits = (product: "sport" | "casino"): LimitTable => ({
  kind: `${product} loss`,
  get: `get_${product}_loss_limit`,
  set: `set_${product}_loss_limit`,
  limits: { daily: "DailyLoss", weekly: "WeeklyLoss", monthly: "MonthlyLoss" },
  remaining: {
    daily: "RemainingDailyLoss",
    weekly: "RemainingWeeklyLoss",
    monthly: "RemainingMonthlyLoss",
  },
  params: { daily: "daily_loss", weekly: "weekly_loss", monthly: "monthly_loss" },
});

const betParams = (product: "sport" | "casino"): Keys => ({
  single: `${product}_max_single_dud`,
  daily: `${product}_max_daily_dud`,
  weekly: `${product}_max_weekly_dud`,
  monthly: `${product}_max_monthly_dud`,
});

/**
 * The casino's weekly and monthly keys don't follow the pattern of its daily ones (`CasinoWeek`
 * beside `CasinoMaxDailyDud`), so the answer's keys for bets can't be built from the product's
 * name as those for losses are.
 */
const tables: readonly LimitTable[] = [
  {
    kind: "sport bet",
    get: "get_client_sport_dud_limit",
    set: "set_client_sport_dud_limit",
    limits: {
      single: "SportMaxSingleDud",
      daily: "SportMaxDailyDud",
      weekly: "SportMaxWeeklyDud",
      monthly: "SportMaxMonthlyDud",
    },
    remaining: {
      daily: "SportMaxRemainingDailyDud",
      weekly: "SportMaxRemainingWeeklyDud",
      monthly: "SportMaxRemainingMonthlyDud",
    },
    params: betParams("sport"),
  },
  {
    kind: "casino bet",
    get: "get_client_casino_dud_limit",
    set: "set_client_casino_dud_limit",
    limits: {
      single: "CasinoMaxSingleDud",
      daily: "CasinoMaxDailyDud",
      weekly: "CasinoWeek",
      monthly: "CasinoMonth",
    },
    remaining: {
      daily: "CasinoMaxRemainingDailyDud",
      weekly: "CasinoWeekRemainingDud",
      monthly: "CasinoMonthRemainingDud",
    },
    params: betParams("casino"),
  },
  lossLimits("sport"),
  lossLimits("casino"),
];

const depositKeys: Keys = {
  daily: "max_day_deposit",
  weekly: "max_week_deposit",
  monthly: "max_month_deposit",
};

const remainingDepositKeys: Keys = {
  daily: "max_remaining_daily_deposit",
  weekly: "max_remaining_weekly_deposit",
  monthly: "max_remaining_monthly_deposit",
};

/**
 * `Object.entries` types its keys as plain strings, and the cast restores the periods. It's true
 * only as long as a `Keys` object has no other properties.
 */
const each = (keys: Keys) => Object.entries(keys) as readonly (readonly [Period, string])[];

/** Puts each value under its key, and leaves out those that are `undefined`. */
export const tell = (keys: Keys, find: (period: Period) => number | undefined): JsonObject =>
  Object.fromEntries(
    each(keys).flatMap(([period, key]) => {
      const value = find(period);
      // The empty list makes `flatMap` drop the key. Testing for `undefined` keeps 0 in the
      // answer, so that a limit with nothing left can be told from no limit at all.
      return value === undefined ? [] : [[key, value]];
    }),
  );

/** Limits on deposits, stakes, losses and the balance. */
export function limits(world: World, bookOf: (player: Player) => LimitBook, assistant: Assistant) {
  for (const { kind, get, set, ...keys } of tables) {
    world.command(get, (_params, connection) => {
      const book = bookOf(playerOf(connection));
      return {
        details: {
          ...tell(keys.limits, (period) => book.find(kind, period)),
          ...tell(keys.remaining, (period) => book.remaining(kind, period)),
        },
      };
    });
    world.command(set, (params, connection) => {
      const book = bookOf(playerOf(connection));
      for (const [period, key] of each(keys.params)) {
        // Keys missing from the request leave their limits as they are: with only `weekly_loss`,
        // the daily and monthly ones stay. A key that is present is passed on even if `readLimit`
        // returns `undefined` for it.
        if (Object.hasOwn(params, key)) book.set(kind, period, readLimit(params[key]));
      }
      return { details: {} };
    });
  }

  world.command("user_limits", (_params, connection) => {
    const book = bookOf(playerOf(connection));
    return {
      details: {
        ...tell(depositKeys, (period) => book.find("deposit", period)),
        ...tell(remainingDepositKeys, (period) => book.remaining("deposit", period)),
        ...tell({ monthly: "max_monthly_net_deposit" }, (period) =>
          book.find("net deposit", period),
        ),
        ...tell({ monthly: "max_remaining_monthly_net_deposit" }, (period) =>
          book.remaining("net deposit", period),
        ),
      },
    };
  });

  // Inside this handler `limits` is the request's list, which hides the function of the same name.
  world.command("set_user_limits", ({ limits }, connection) => {
    setDepositLimits(bookOf(playerOf(connection)), limits);
    return { details: {} };
  });

  world.command("set_client_deposit_limit_v2", ({ limits }, connection) => {
    const player = playerOf(connection);
    // Wrapped in a function so that it can run now or be handed to the assistant. If the assistant
    // returns something to answer with, nothing is set here and `Changed` is empty.
    const carryOut = () => setDepositLimits(bookOf(player), limits);
    const review = assistant.reviews(player) ? assistant.begin(player, carryOut) : undefined;
    return { details: review ? { Changed: [], ExternalData: review } : { Changed: carryOut() } };
  });

  world.command("get_client_balance_limit", (_params, connection) => {
    const book = bookOf(playerOf(connection));
    // The balance has no real period. Its limit is kept under `daily`, and the command that sets
    // it must use the same key.
    const Limit = book.find("balance", "daily");
    return {
      details: Limit === undefined ? {} : { Limit, Remaining: book.remaining("balance", "daily") },
    };
  });

  // In this command 0 means no limit.
  world.command("set_balance_limit", ({ limit }, connection) => {
    // `||` is needed here, as `??` would pass 0 on as a limit of nothing.
    bookOf(playerOf(connection)).set("balance", "daily", readLimit(limit) || undefined);
    return { details: {} };
  });

  // Both ends of the range are included. A missing date becomes `NaN`, for which both comparisons
  // are false, so the answer is then empty and not the whole history.
  world.command("get_client_limit_change_history", ({ from_date, to_date }, connection) => ({
    details: bookOf(playerOf(connection)).changes.filter(
      ({ Created }) => Number(Created) >= Number(from_date) && Number(Created) <= Number(to_date),
    ),
  }));
}

/** Returns the new limits, with the time from which each applies. */
function setDepositLimits(book: LimitBook, given: Json | undefined): JsonObject[] {
  // Entries that aren't objects are dropped. If none is left, the request is refused, as it would
  // otherwise look like a success that changed nothing.
  const entries = listOf(given).filter(isJsonObject);
  if (entries.length === 0) throw new Refusal(codes.badRequest);
  return entries.flatMap(({ period_type: type, deposit_limit: amount }) => {
    // Searches `periodTypes` backwards, from the request's code to the period's name. For an
    // unknown code `?? []` leaves `period` undefined, so that the refusal below is reached and the
    // destructuring doesn't fail.
    const [period] = Object.entries(periodTypes).find(([, code]) => code === type) ?? [];
    if (!period) throw new Refusal(codes.badRequest);
    const limit = readLimit(amount);
    const EffectDate = book.set("deposit", period as Period, limit);
    // An amount that reads as `undefined` has still been passed to the book above, but has no row
    // in the answer.
    return limit === undefined ? [] : [{ PeriodType: Number(type), Limit: limit, EffectDate }];
  });
}
