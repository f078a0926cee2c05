/*
 * Registers the commands that set and tell limits on playing time, and counts the time played.
 * Once a minute on the world's clock, a minute is added to the book of each player who has a
 * connection. If a limit is then used up, `isTimeUp` says so and the player's connections are
 * closed. The commands and the route of the tracking service take their figures from the same
 * books.
 */
import type { Player } from "../../Player";
import type { World } from "../../World";
import { playerOf } from "../players";
import { type LimitBook, type Period, readLimit } from "./LimitBook";
import { tell } from "./limits";

const minute = 60_000;

const timeKeys = { daily: "DailyDuration", weekly: "WeeklyDuration", monthly: "MonthlyDuration" };
const remainingKeys = {
  daily: "RemainingDailyDuration",
  weekly: "RemainingWeeklyDuration",
  monthly: "RemainingMonthlyDuration",
};
const params = {
  daily: "daily_duration",
  weekly: "weekly_duration",
  monthly: "monthly_duration",
};

/** Codes for periods at the third party that tracks playing time. */
const activityPeriods = { daily: 1, weekly: 2, monthly: 3 };

/**
 * `satisfies` checks the names against `Period` but keeps the narrower type. Typed as `Period[]`,
 * the list would include `single`, for which `params` and `activityPeriods` have no entry.
 */
const counted = ["daily", "weekly", "monthly"] as const satisfies readonly Period[];

/** Limits on playing time, in minutes, and the interval of reminders. */
export function playingTime(world: World, bookOf: (player: Player) => LimitBook) {
  world.command("get_session_duration_limit", (_params, connection) => {
    const book = bookOf(playerOf(connection));
    // With `?? 0`, `tell` leaves no key out: a period without a limit is told as 0, which has the
    // same meaning in the command that sets it.
    return { details: tell(timeKeys, (period) => book.find("time", period) ?? 0) };
  });

  world.command("set_session_duration_limit", (given, connection) => {
    const book = bookOf(playerOf(connection));
    for (const period of counted) {
      const key = params[period];
      // In this command 0 means no limit.
      if (Object.hasOwn(given, key)) book.set("time", period, readLimit(given[key]) || undefined);
    }
    return { details: {} };
  });

  world.command("get_remaining_session_duration", (_params, connection) => {
    const book = bookOf(playerOf(connection));
    return { details: tell(remainingKeys, (period) => book.remaining("time", period)) };
  });

  // The third party that tracks playing time for some brands.
  world.route("POST", "/RGS/GetPlayerActivity", ({ body }) => {
    // Ids are compared as text, so 7 and "7" find the same player. Without a body or an id the
    // text is "undefined"; if no player is found, `Result` is an empty list.
    const id = String((body as { PlayerExternalId?: unknown } | undefined)?.PlayerExternalId);
    const player = [...world.players.values()].find(({ profile }) => String(profile.id) === id);
    const book = player && bookOf(player);
    return {
      Result: counted.flatMap((period) => {
        const Duration = book?.find("time", period);
        if (!player || Duration === undefined) return [];
        // The book tells what is left, so the time played is the difference: a limit of 60 minutes
        // with 45 left gives 15.
        const CurrentDuration = Duration - (book?.remaining("time", period) ?? 0);
        const PeriodType = activityPeriods[period];
        return [{ PlayerId: player.profile.id, PeriodType, Duration, CurrentDuration }];
      }),
    };
  });

  world.command("set_session_duration", ({ session_duration }, connection) => {
    playerOf(connection).change({ session_duration });
    return { details: {} };
  });

  world.command("update_user_active_time", ({ active_time }, connection) => {
    playerOf(connection).change({ active_time_in_casino: active_time });
    return { result: 0 };
  });

  world.command("remain_logged_in", (_params, connection) => {
    playerOf(connection);
    return { result: 0 };
  });

  world.clock.every(minute, () => {
    // A copy, so that closing connections further down can't disturb the loops if it changes
    // `world.connections`.
    const connections = [...world.connections];
    // A player with two connections is in the set once, so the minute counts once. Connections
    // without a player are dropped by `?? []`.
    const playing = new Set(connections.flatMap(({ player }) => player ?? []));
    for (const player of playing) {
      const book = bookOf(player);
      book.playedMinutes.push({ time: book.calendar.seconds, minutes: 1 });
      if (!isTimeUp(book)) continue;
      // Only closes the connection: the app then tries to restore the login, and the refusal tells it
      // the reason.
      for (const connection of connections) if (connection.player === player) connection.close();
    }
  });
}

/** Whether a limit on playing time is used up. */
export const isTimeUp = (book: LimitBook) =>
  counted.some((period) => book.remaining("time", period) === 0);
