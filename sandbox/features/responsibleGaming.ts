/*
 * Builds one calendar, one map of limit books and one set of exclusions, and hands them to the
 * features that change or check them. `bookOf` is the shared way to a book, so a limit set through
 * one feature is the limit another one checks. Call this after `login`, `restore_login`,
 * `deposit_v2` and `create_bets` are registered, because `guards` throws if one is missing.
 */
import type { Player } from "../Player";
import { isJsonObject } from "../query/conditions";
import { Refusal } from "../Refusal";
import type { World } from "../World";
import { assistant } from "./responsible_gaming/assistant";
import { bank } from "./responsible_gaming/bank";
import { Calendar } from "./responsible_gaming/Calendar";
import { openDemoLimits } from "./responsible_gaming/demoLimits";
import { Exclusions, exclusions } from "./responsible_gaming/exclusions";
import { guards } from "./responsible_gaming/guards";
import { LimitBook } from "./responsible_gaming/LimitBook";
import { limits } from "./responsible_gaming/limits";
import { playingTime } from "./responsible_gaming/playingTime";

/** Saves the limits, breaks and exclusions that players set, and enforces them. */
export function responsibleGaming(world: World) {
  const calendar = new Calendar(world);
  const books = new Map<Player, LimitBook>();
  const demoBook = openDemoLimits(world, calendar);
  // Without this entry, `bookOf` would give the demo player a second, empty book.
  books.set(demoBook.player, demoBook);
  const bookOf = (player: Player) => {
    const book = books.get(player) ?? new LimitBook(player, calendar);
    books.set(player, book);
    return book;
  };
  const shutOut = new Exclusions(world, calendar);

  limits(world, bookOf, assistant(world));
  playingTime(world, bookOf);
  exclusions(world, calendar, shutOut);
  bank(world, bookOf);
  guards(world, bookOf, shutOut);

  // Limits and breaks use a calendar that can jump ahead: POST { "days": 200 }, or { "to":
  // "2027-01-31T20:00:00Z" }.
  const tellDate = () => ({ now: new Date(calendar.seconds * 1000).toISOString() });
  world.route("GET", "/sandbox/calendar", tellDate);
  world.route("POST", "/sandbox/calendar", ({ body }) => {
    const { days, to } = isJsonObject(body) ? body : {};
    // `to` wins if both are given. `{ "days": 2 }` adds 172,800 seconds to the calendar's present
    // time, including earlier jumps. Missing or unreadable input becomes NaN, which the next check
    // refuses.
    const time =
      to === undefined ? calendar.seconds + Number(days) * 86_400 : Date.parse(String(to)) / 1000;
    if (!Number.isFinite(time)) throw new Refusal(400, { message: "Send { days } or { to }" });
    calendar.jumpTo(Math.round(time));
    return tellDate();
  });
}
