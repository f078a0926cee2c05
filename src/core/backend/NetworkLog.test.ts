/*
 * Checks what `NetworkLog` keeps of requests and answers, by reading its entries as the one-line
 * text of `summaryOf`. Private values must be gone from that text, while commands, games and odds
 * stay legible. The number of entries and the size of each are limited, too.
 */
import { expect, test } from "vitest";
import { NetworkLog } from "./NetworkLog";
import { summaryOf } from "./NetworkLogEntry";

const lastOf = ({ entries }: NetworkLog) => {
  const entry = entries.at(-1);
  return entry ? summaryOf(entry) : "";
};

/** Personal data under various keys. None of it may show in the log. */
const ofThePlayer = {
  username: "demo",
  new_password: "s3cret-1",
  name: "Ada Byron",
  BirthDate: "1815-12-10",
  phoneNumbers: ["+374 10 123456"],
  passport: { series_and_number: "AB 1234567" },
  card: 4111111111111111,
  message: "Ada Byron wrote to ada@example.com from https://a.example/?phone=37410123456",
};

test("the player's data are redacted, wherever they are", () => {
  const log = new NetworkLog();
  log.addRequest({ command: "register_user", params: { user_info: ofThePlayer }, rid: "REGISTER" });
  const request = lastOf(log);
  log.addResponse({ rid: "0", data: { "7": { profile: { "1001": ofThePlayer } } } });
  // A URL as `rid`, as HTTP requests have. Its query is replaced as a whole, so `High` must
  // vanish.
  log.addRequest({ rid: "https://a.example/lookup?street=High+Street&phone=123" });
  const shown = [request, ...log.entries.slice(1).map(summaryOf)].join("\n");
  expect(request).toMatch(/^{rid: REGISTER, command: register_user, params: {"user_info":{/);
  // `374` covers the phone number in both spellings: in its own field, and in the URL within
  // `message`.
  expect(shown).not.toMatch(/demo|s3cret|Ada|Byron|1815|374|1234567|4111|High/);
});

test("commands, games and prices are readable", () => {
  const log = new NetworkLog();
  const params = { source: "betting", what: { game: ["id"] }, where: { game: { id: 71 } } };
  log.addRequest({ command: "get", params, rid: "SUBS_GAME_71" });
  expect(lastOf(log)).toBe(`{rid: SUBS_GAME_71, command: get, params: ${JSON.stringify(params)}}`);
  const push = { "7": { sport: { "1": { game: { "71": { team1_name: "Reds", is_live: 1 } } } } } };
  log.addResponse({ rid: "0", data: push });
  expect(lastOf(log)).toBe(`{error: false, rid: 0, data: ${JSON.stringify(push)}}`);
  const bet = { Events: [{ SelectionId: 5, Coeficient: 1.85 }], Amount: 12.5 };
  log.addRequest({ command: "create_bets", params: { bets: [bet] }, rid: "CREATE_BETS" });
  expect(lastOf(log)).toContain('{"SelectionId":5,"Coeficient":1.85}],"Amount":"<redacted>"');
});

test("it keeps the last 500 messages, and of a large push the beginning", () => {
  const log = new NetworkLog();
  // Adding an entry replaces the array instead of changing it, so this one must still be empty at
  // the end.
  const before = log.entries;
  const game = Array.from({ length: 5000 }, (_, id) => ({ id }));
  // Prices run from 0 to 500. The 501st entry pushes out price 0.
  for (let i = 0; i < 501; i += 1) log.addResponse({ rid: "0", data: { price: i, game } });
  expect([before.length, log.entries.length]).toEqual([0, 500]);
  // With `rid` "0", an answer gets the limit for pushes, 200 values, so at least 4900 of the 5000
  // items are only counted.
  expect(lastOf(log)).toMatch(/"price":500,"game":\[\{"id":0\},.*"… 49\d\d more"\]\}\}$/);
});
