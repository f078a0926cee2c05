/*
 * Tests the controller, the row texts and the folding of trees without rendering anything. The
 * controller works on a real NetworkLog, with FakePlayer in the place of the user's session. Each
 * test builds its own objects, so their order doesn't matter.
 */
import { expect, test } from "vitest";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { FakePlayer } from "~tests/FakePlayer";
import { describeEntry, nameOf } from "./describeEntry";
import { jsonLines } from "./jsonLines";
import { NetworkDebugController } from "./NetworkDebugController";

test("testers find a message by any of its words, in the order that they want", () => {
  const log = new NetworkLog();
  const debug = new NetworkDebugController(log, new FakePlayer());
  log.addRequest({ rid: "GET_MESSAGES", command: "get_messages" });
  log.addRequest({ rid: "GET_BONUS", command: "get_bonus" });
  // The value of this field must not be found by the last search below, although its message is in
  // the log.
  log.addResponse({ rid: "GET_MESSAGES", data: { password: "marked" } });
  const list = () => debug.listEntries(log.entries).map((entry) => entry.kind + nameOf(entry));
  expect(list()).toEqual(["responseGET_MESSAGES", "requestGET_BONUS", "requestGET_MESSAGES"]);
  // The mixed case is deliberate: both the search and the texts are put into lower case before
  // they are compared.
  debug.search("Get_Messages");
  debug.turnOrder();
  expect(list()).toEqual(["requestGET_MESSAGES", "responseGET_MESSAGES"]);
  debug.search("marked");
  expect(list()).toEqual([]);
});

test("what a tester reads stays in place while new messages arrive", () => {
  const log = new NetworkLog();
  const debug = new NetworkDebugController(log, new FakePlayer());
  log.addRequest({ rid: "READ" });
  debug.setReading(true);
  log.addRequest({ rid: "NEW" });
  // Stands for a further scroll event. It must not take a second snapshot, or "NEW" would slip
  // into what is being read.
  debug.setReading(true);
  expect(debug.heldEntries?.map(nameOf)).toEqual(["READ"]);
  debug.setReading(false);
  expect(debug.heldEntries).toBeUndefined();
});

test("the next player reads nothing of what the last one did", () => {
  const log = new NetworkLog();
  const player = new FakePlayer();
  const debug = new NetworkDebugController(log, player);
  // Without start, the controller wouldn't follow the session, and the logout below would clear
  // nothing.
  debug.start();
  log.addRequest({ rid: "CREATE_BETS", params: { bets: [{ SelectionId: 5, price: 1.85 }] } });
  debug.search("1.85");
  debug.show(log.entries[0]);
  // By now, everything that a logout has to clear is filled: the log, the search, the open entry
  // and the snapshot.
  debug.setReading(true);
  player.forget();
  expect([log.entries, debug.heldEntries, debug.searchText, debug.entry]).toEqual([
    [],
    undefined,
    "",
    undefined,
  ]);
  debug.dispose();
});

test("a row shows 160 letters of a message, and says when there are more", () => {
  const lengthOf = (letters: number) =>
    describeEntry({ kind: "request", request: { rid: "A", data: "x".repeat(letters) } }).text;
  // The length of what the summary puts around the data, measured so that the test doesn't depend
  // on its exact format.
  const around = lengthOf(0).length;
  // The limit from both sides: exactly 160 characters stay whole, while 161 are cut to 160 and
  // three dots.
  expect(lengthOf(160 - around)).toHaveLength(160);
  expect(lengthOf(161 - around)).toMatch(/^.{160}\.{3}$/);
});

test("what has many parts is folded up until somebody wants them", () => {
  const value = { data: { few: [1, 2], many: [1, 2, 3, 4, 5, 6] }, error: true };
  const shown = (...touched: string[]) =>
    jsonLines(value, new Set(touched)).map(({ path }) => path);
  // By default, the parts with two entries are open, and the one with six is folded.
  expect(shown()).toEqual(["data", "data/few", "data/few/0", "data/few/1", "data/many", "error"]);
  // Touching flips both: "few" folds and loses 2 lines, "many" opens and gains 6, so 6 - 2 + 6 =
  // 10.
  expect(shown("data/few", "data/many")).toHaveLength(10);
  // Folding a part hides everything beneath it, not just its direct children.
  expect(shown("data")).toEqual(["data", "error"]);
});
