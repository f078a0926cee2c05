/*
 * Lists recent and big wins, and serves icons for games. A made-up win follows from its index,
 * which decides the game, currency, winner and time, so repeated requests agree and the list moves
 * on with the clock. Real wins are read from the players' movements and merged in by time.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Catalog } from "../../casino/Catalog";
import { catalogRoot } from "../../casino/catalogPages";
import { lazy } from "../../lazy";
import { partnerId } from "../../partnerId";
import type { World } from "../../World";

const winners = [
  "a***kestrin",
  "mira_of_saltmarsh",
  "t***8",
  "o***kjell",
  "harbour_fox",
  "v***a",
  "nine_kettles",
  "r***42",
];

const currencies = ["EUR", "USD", "GBP"];

/** Seconds between two wins. */
const winPause = 20;

/**
 * The latest and highest wins in the casino. They are made up, but the latest include real wins of the
 * sandbox's players.
 */
export function casinoWins(world: World, catalog: () => Catalog) {
  const random = world.random("casino wins");
  // Reused in a circle, so amounts repeat after 60 wins, which is 20 minutes.
  const amounts = lazy(() => Array.from({ length: 60 }, () => random.between(2, 900)));

  const makeWin = (index: number, amount: number): JsonObject => {
    // Steps of 7 reach all 90 ids before one repeats: index 13 gives 91 % 90 = 1, so game 401002.
    const gameId = 401_001 + ((index * 7) % 90);
    return {
      CurrencyId: currencies[index % currencies.length] ?? "EUR",
      CurrencyValue: 1,
      GameId: gameId,
      GameName: catalog().findByEitherId(gameId)?.name ?? "",
      PartnerId: partnerId,
      PlayerUserName: winners[index % winners.length] ?? "",
      Time: timeOf(index * winPause),
      WinAmount: index % 3 === 0 ? Math.round(amount) : Math.round(amount * 100) / 100,
    };
  };

  const ownWins = () =>
    [...world.players.values()].flatMap(({ username, profile, movements }) =>
      movements.flatMap(({ amount, what, time }) => {
        const gameId = Number(/^game (\d+)/.exec(what)?.[1]);
        // Movements other than games give NaN, and stakes are negative; both are left out.
        if (!gameId || amount <= 0) return [];
        const win: JsonObject = {
          CurrencyId: profile.fields.currency ?? "EUR",
          CurrencyValue: 1,
          GameId: gameId,
          GameName: catalog().findByEitherId(gameId)?.name ?? "",
          PartnerId: partnerId,
          PlayerUserName: `${username.slice(0, 1)}***${username.slice(-1)}`,
          Time: timeOf(time),
          WinAmount: amount,
        };
        return [win];
      }),
    );

  world.command("casino_get_partner_last_wins", ({ count }) => {
    // At second 1000 the latest win has index 50 and the time 1000, the one before it index 49 and
    // the time 980.
    const latest = Math.floor(world.clock.seconds / winPause);
    const others = Array.from({ length: Number(count) }, (_, back) => {
      const index = latest - back;
      return makeWin(index, amounts()[index % amounts().length] ?? 0);
    });
    // The times all have the same format, so comparing them as text puts the newest first.
    const wins = [...ownWins(), ...others].sort((a, b) =>
      String(a.Time) < String(b.Time) ? 1 : -1,
    );
    // The made-up wins alone already fill the count, so real ones push out the oldest.
    return { details: wins.slice(0, Number(count)) };
  });

  // The top win grows with the period, and each place gets its fraction: 7 days give 44,800, then
  // 22,400, then 14,933.33.
  world.command("casino_get_partner_last_big_wins", ({ count, period_type: days }) => ({
    details: Array.from({ length: Number(count) }, (_, place) =>
      makeWin(Number(days) + place * 5, (Number(days) * 6400) / (place + 1)),
    ),
  }));

  world.route("GET", `${catalogRoot}/games/icons`, ({ query }) =>
    (query.get("ids") ?? "").split(",").flatMap((id) => {
      const game = catalog().findByEitherId(Number(id));
      if (!game) return [];
      // Requests may use either kind of id, so the answer contains both.
      return [{ id: game.id, externalId: game.externalId, webpSrc: game.item.webpSrc ?? null }];
    }),
  );
}

const timeOf = (seconds: number) => new Date(seconds * 1000).toISOString().slice(0, 19);
