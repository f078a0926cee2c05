/*
 * Sends the same requests to one simulated world as an English and as a German client, and
 * compares the answers field by field. Further tests search with translated names, since a client
 * may send back a name that it was shown.
 */
import { expect, test } from "vitest";
import type { Json, JsonObject } from "../src/core/backend/protocol";
import { connectClient } from "./connectClient";
import { World } from "./World";

const world = new World({ startsAt: Date.parse("2026-03-14T18:00:00Z"), size: "busy" });

/**
 * The language is given when the session is requested, before the login, so each client keeps its
 * own.
 */
async function enter(language: string) {
  const client = connectClient(world);
  await client.request("request_session", { site_id: 4, language });
  await client.request("login", { username: "demo-bonus", password: "demo" });
  return client;
}

/**
 * The names of all sports, regions, markets and outcomes. Not of races and outrights: their outcomes are
 * horses and teams, whose names aren't translated.
 */
const markets = {
  source: "betting",
  what: { sport: ["name", "alias"], region: ["name"], market: [], event: ["name", "type"] },
  where: { sport: { type: { "@ne": 4 } }, market: { display_sub_key: { "@ne": "OUTRIGHT" } } },
};

/**
 * Both clients send these in the same order, because their answers are paired by index.
 */
const commands: readonly (readonly [command: string, params?: JsonObject])[] = [
  ["get", markets],
  ["user_messages", { where: { type: 0 } }],
  ["get_partner_document_types"],
  ["get_bonus_details", { free_bonuses: true }],
  ["get_bonus_details", { free_bonuses: false }],
  ["get_customer_journeys"],
  ["get_predefined_multiples"],
  ["get_fake_markets"],
  ["get_withdrawals"],
];

/** Words that are the same in German, and proper names. */
const alike =
  `Badminton Bandy Baseball Basketball Cashback Casino Counter-Strike 2 Cricket Darts Dota 2 Eastmarch
  Floorball Frames Futsal Handball Handicap Handicaps Innings League of Legends Legs Maps Orrin Bank Snooker Southmark Squash
  Tennis Valorant Volleyball star`.replace(/\s+/g, " ");

test("a German client gets no English texts, and codes stay untranslated", async () => {
  const { request } = await enter("eng");
  const answers: Json[] = [];
  for (const command of commands) answers.push((await request(...command)).data ?? null);
  const german = await enter("ger");
  const left = new Set<string>();
  const codes = new Set<string>();
  // Walks both answers in parallel, led by the keys of the English one. The name of the nearest
  // field decides how a value is judged: team1_name counts as a text, team1name as a code. Items
  // of an array have their index as name, so plain strings in arrays count as codes.
  const compare = (one: Json | undefined, other: Json | undefined, name = "") => {
    if (typeof one === "object" && one !== null) {
      for (const [key, value] of Object.entries(one))
        compare(value, (other as JsonObject)[key], key);
    } else if (/(?<!^team\d)name|subject|body|description/i.test(name)) {
      // Only texts with three lowercase letters in a row are reported: "Over" is, "1X2" isn't.
      if (one === other && /[a-z]{3}/.test(`${one}`)) left.add(`${one}`);
    } else if (one !== other) codes.add(name);
  };
  for (const [index, command] of commands.entries()) {
    const { code, data } = await german.request(...command);
    // The command is the message of a failure, which would otherwise not tell which request was
    // refused.
    expect(code, command[0]).toBe(0);
    compare(answers[index], data);
  }
  // The list is one string, so this finds names of several words, such as "League of Legends", but
  // also parts of them.
  const english = [...left].filter((text) => !alike.includes(text));
  expect(english, "what sandbox/german/ has no words for").toEqual([]);
  expect([...codes]).toEqual([]);
});

test("a competition is found by its German name, and by the English one", async () => {
  const { request } = await enter("ger");
  const find = async (text: string) => {
    const name = { "@like": { eng: text, ger: text } };
    const { data } = await request("get", {
      ...markets,
      what: { competition: ["name"] },
      where: { competition: { name } },
    });
    // A set, as several competitions may share a name.
    return new Set(
      Object.values((data as { competition: JsonObject }).competition).map(
        (one) => (one as JsonObject).name,
      ),
    );
  };
  // One text is part of the German name, the other isn't, yet both must lead to this name alone,
  // in German.
  expect([await find("sommersp"), await find("summer g")]).toEqual(
    Array(2).fill(new Set(["Sommerspiele"])),
  );
});

test("a market is found by the German name that popular bets give it", async () => {
  const { request } = await enter("ger");
  const { data } = await request("get_popular_bets");
  // Bets without a market name are dropped, as there is nothing to search for.
  const bets = (data as { details: JsonObject[] }).details.flatMap(
    ({ match_id: id, market_name }) =>
      market_name === undefined
        ? []
        : [{ game: { id }, market: { name: { "@in": [market_name] } } }],
  );
  // The new "where" replaces the one in markets entirely, so its filters for sports and outrights
  // don't apply here.
  const answers = await Promise.all(bets.map((where) => request("get", { ...markets, where })));
  // Keeps the answers without any event, so that a failure shows the searches that found nothing.
  expect(answers.filter((answer) => !JSON.stringify(answer).includes('"event":{'))).toEqual([]);
});
