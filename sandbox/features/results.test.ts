/*
 * Plays a live game to its end and checks that it moves from the list of live games to the
 * results, with its score and its winner. The world starts at a fixed time, so that the requested
 * day fits. At the end the same results are requested in German, to find names left in English.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "../../src/core/backend/protocol";
import { connectClient } from "../connectClient";
import { World } from "../World";

test("a game that ended is found with its score and what won", async () => {
  const world = new World({ startsAt: Date.parse("2026-03-14T18:00:00Z") });
  const client = connectClient(world);
  await client.openSession();
  const game = world.sport.find(1, "live");
  const ask = async (live: number) => {
    // Two hours before midnight, as the command adds two hours to both ends: the range becomes
    // 00:00:00 to 23:59:59 of that day.
    const from_date = Date.parse("2026-03-14T00:00:00Z") / 1000 - 7200;
    const times = { from_date, to_date: from_date + 86_399, is_date_ts: 1 };
    const { data } = await client.request("get_result_games", { ...times, live, sport_id: 1 });
    const rows = ((data as JsonObject).games as JsonObject).game as JsonObject[];
    return rows.find(({ game_id }) => game_id === String(game.item.id));
  };
  expect(await ask(0)).toBeUndefined();
  expect(await ask(1)).toBeDefined();

  while (!game.isOver) world.advance(60_000);
  const { home, away } = game.play.score;
  // The opening bracket belongs to the scores of the periods, which follow only if there is more
  // than one.
  expect((await ask(0))?.scores).toMatch(new RegExp(`^${home}:${away} \\(`));
  expect(await ask(1)).toBeUndefined();

  const { data } = await client.request("get_results", { game_id: String(game.item.id) });
  const [first] = ((data as JsonObject).lines as JsonObject).line as JsonObject[];
  const [one, two] = game.teams;
  const winner = home > away ? one.name : home < away ? two.name : "Draw";
  expect(first).toEqual({ line_name: "Match result", events: { event_name: [winner] } });

  await client.request("request_session", { site_id: 4, language: "ger" });
  const german = await client.request("get_results", { game_id: String(game.item.id) });
  const texts = JSON.stringify(german.data);
  expect(texts).toMatch(/"(?:Über|Unter) \(\d/);
  expect(texts).not.toMatch(/\b(?:Draw|Over|Under|Yes|No|Odd|Even)\b/);
});
