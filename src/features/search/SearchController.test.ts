/*
 * Runs the controller against a fake backend that records commands and answers only when a test
 * tells it to. The tests alternate between typing and answering, then check the games, the current
 * query or the commands sent. A slower backend, used by the first test, answers by itself after
 * varying delays. `takeSent` empties the record, so a later check sees only the commands sent
 * since.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { readObject } from "@/core/sport/readValue";
import { after } from "@/core/time/timers";
import { FakeBackend } from "~tests/FakeBackend";
import { SearchController } from "./SearchController";

let backend: FakeBackend;
let search: SearchController;

beforeEach(() => {
  backend = new FakeBackend();
  search = new SearchController(backend);
  // Registers the listener that counts searches without results; the last test relies on it.
  search.start();
});
afterEach(() => search.dispose());

/** A response with one game of each sport, whose first team has this name. */
const treeOf = (text: string, ...sports: readonly number[]): JsonObject => ({
  sport: Object.fromEntries(
    sports.map((id) => {
      // A higher sport id starts earlier but comes later in the sport order: sports 4 and 1 start
      // at 96 and 99, yet sport 1 has to be listed first.
      const game = { [id]: { id, team1_name: text, start_ts: 100 - id } };
      const region = { 2: { id: 2, competition: { 3: { id: 3, game } } } };
      return [id, { id, order: id, region }];
    }),
  ),
});
const names = () => search.games.map(({ id }) => search.find(id)?.fields.team1Name);

/**
 * Answers after a delay, later requests often before earlier ones, and counts the subscriptions left
 * open.
 */
class SlowBackend extends FakeBackend {
  readonly open = new Set<string>();
  private turn = 0;

  override send(command: Command) {
    const { params = {}, rid = "" } = command;
    if (command.command === "unsubscribe") this.open.delete(String(params.subid));
    if (command.command !== "get") return;
    const { "@or": branches } = params.where as { "@or": [{ competition?: JsonObject }] };
    const name = branches.find(({ competition }) => competition)?.competition?.name as JsonObject;
    const text = String((name["@like"] as JsonObject).eng);
    const subid = `${++this.turn}`;
    // The first three delays are 399, 778 and 257 ms. With requests 100 ms apart, the third answer
    // arrives at 457 ms and the second only at 878 ms.
    after(20 + ((this.turn * 379) % 900), () => {
      this.open.add(subid);
      this.answer(rid, { subid, data: treeOf(text, 1) });
    });
  }
}

test("in whatever order answers arrive, the games are those of the last text", () => {
  const slow = new SlowBackend();
  const typed = new SearchController(slow);
  let shown = 0;
  for (let word = 0; word < 100; word++) {
    // Gives words of 4 to 9 characters that differ early on: word 0 is "28t5", word 1 is "2ex4k".
    const letters = `${(word * 7919 + 104_729).toString(36)}kestrel`.slice(0, 4 + (word % 6));
    for (let length = 1; length <= letters.length; length++) {
      const text = letters.slice(0, length);
      typed.search(text);
      vi.advanceTimersByTime(100);
      const found = typed.games.map(({ id }) => typed.find(id)?.fields.team1Name);
      // The first two letters of a word start no search, so the games of the word before may still
      // show. From the third on, only the current text or nothing is allowed.
      if (length >= 3) expect([[], [text]]).toContainEqual(found);
      shown += found.length;
    }
  }
  // Without this, the test would also pass if no answer ever arrived in time to be shown.
  expect(shown).toBeGreaterThan(0);
  vi.runAllTimers();
  // Late answers open subscriptions too. Those of outdated searches must have been ended, which
  // leaves the last one.
  expect(slow.open.size).toBe(1);
  typed.dispose();
  expect(slow.open.size).toBe(0);
});

test("a text that is too short changes nothing, none at all ends the search", () => {
  search.search("ke");
  expect([backend.sent.length, search.query]).toEqual([0, ""]);
  // The space is trimmed before texts are compared, so "kes" below is the same search and sends
  // nothing.
  search.search("kes ");
  backend.answer("SEARCH_GAMES", { subid: "1", data: treeOf("kes", 4, 1) });
  expect(search.games.map(({ id }) => id)).toEqual([1, 4]);
  search.search("kes");
  search.search("ke");
  expect([names(), search.query, backend.takeSent().length]).toEqual([["kes", "kes"], "kes", 1]);
  search.search("");
  expect([search.query, backend.takeSent()[0]?.command]).toEqual(["", "unsubscribe"]);
});

test("a text that failed is searched for when it's typed again", () => {
  search.search("kes");
  backend.refuse("SEARCH_GAMES");
  search.search("ke");
  // The text equals the current query, since "ke" changed nothing. Only the error status lets it
  // through.
  search.search("kes");
  backend.answer("SEARCH_GAMES", { subid: "1", data: treeOf("kes", 1) });
  expect(names()).toEqual(["kes"]);
});

test("a competition's games are found until the player types on, also after a reconnect", () => {
  const conditions = () => readObject(backend.takeSent().at(-1)?.params?.where).competition;
  search.search("Coastal League", 12);
  expect(conditions()).toEqual({ id: 12 });
  backend.reconnect();
  expect(conditions()).toEqual({ id: 12 });
  search.search("Coastal Leagu");
  expect(conditions()).toBeUndefined();
  backend.reconnect();
  expect(conditions()).toBeUndefined();
});

test("a text without games counts once, however often the answer is repeated", () => {
  const logEvent = vi.fn();
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });
  search.search("zzz");
  expect(logEvent).not.toHaveBeenCalled();
  backend.answer("SEARCH_GAMES", { subid: "1", data: {} });
  backend.push("1", {});
  // Reloads the list without a call of `search`, so the search stays marked as counted and the
  // second empty answer isn't reported.
  backend.reconnect();
  backend.answer("SEARCH_GAMES", { subid: "2", data: {} });
  expect(logEvent).toHaveBeenCalledExactlyOnceWith("search_no_results", { place: "sport" });
});
