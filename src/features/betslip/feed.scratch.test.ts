/*
 * Feeds the slip one outcome whose fields come in various types, then pushes a new price and
 * prints what the slip made of both. The results go to the console instead of into assertions, so
 * a row fails only if something outside the try throws.
 */
import { expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { takeErrors } from "~tests/reportedErrors";

/**
 * A feed with one game, one market and one outcome. The overrides are spread after the defaults,
 * so a price of "2.5" replaces the 2, while the ids that lead down to the outcome stay as the push
 * below needs them.
 */
const tree = (over: any = {}, market: any = {}, event: any = {}) => ({
  sport: {
    1: {
      id: 1,
      competition: {
        2: {
          id: 2,
          game: {
            5: {
              id: 5,
              team1_name: "A",
              team2_name: "B",
              start_ts: 1,
              is_live: 0,
              is_blocked: 0,
              ...over,
              market: {
                3: {
                  id: 3,
                  name: "M",
                  ...market,
                  event: { 5: { id: 5, price: 2, name: "W1", type: "P1", ...event } },
                },
              },
            },
          },
        },
      },
    },
  },
});

test.each([
  ["plain", {}, {}, {}],
  ["express id as text", {}, { express_id: "5" }, {}],
  ["express id null", {}, { express_id: null }, {}],
  ["price as text", {}, {}, { price: "2.5" }],
  ["base as text", {}, {}, { base: "2.5" }],
  ["ew_allowed 1", {}, {}, { ew_allowed: 1 }],
  ["sp_enabled true", {}, {}, { sp_enabled: true }],
  ["start_ts as text", { start_ts: "123" }, {}, {}],
  ["is_live true", { is_live: true }, {}, {}],
  ["is_blocked true", { is_blocked: true }, {}, {}],
  ["is_blocked false", { is_blocked: false }, {}, {}],
  ["extra info a text", {}, { extra_info: "{}" }, {}],
  ["EachWayK as text", {}, { extra_info: { EachWayK: "5" } }, {}],
  ["express_min_len text", { express_min_len: "1" }, {}, {}],
  ["team id null", { team1_id: null }, {}, {}],
])("%s", (name, game, market, event) => {
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  betslip.toggleSelection({ eventId: 5, gameId: 5, price: 2 });
  // The answer names the subscription S, which the push below refers to, so it has to come first.
  backend.answer("5", { subid: "S", data: tree(game, market, event) });
  const [one] = betslip.selections;
  // Copied into plain values, since the push may change the selection.
  const before = { loaded: one?.isLoaded, broken: one?.broken, price: String(one?.newPrice) };
  let thrown = "";
  try {
    // Holds only what changes: the price, under the same ids.
    backend.push("S", {
      sport: {
        1: {
          competition: { 2: { game: { 5: { market: { 3: { event: { 5: { price: 3 } } } } } } } },
        },
      },
    });
  } catch (error) {
    // Kept as text, so that the row is still printed after a failure.
    thrown = String(error);
  }
  const [two] = betslip.selections;
  console.warn(
    name,
    JSON.stringify(before),
    JSON.stringify({ loaded: two?.isLoaded, broken: two?.broken, price: String(two?.newPrice) }),
    thrown,
    takeErrors().map((e) => `${e.where} ${e.error}`),
  );
  betslip.dispose();
  vi.clearAllTimers();
});
