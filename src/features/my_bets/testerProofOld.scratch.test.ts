/*
 * Checks that a cash-out notification which arrives between a reload and its answer wins over the
 * older offers in that answer.
 */
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { MyBetsController } from "./OldMyBets.scratch"; import { setCurrentUserId } from "@/core/session/currentUserId";
import { placedBet } from "~tests/placedBet";
test("overtake", () => {
  const backend = new FakeBackend(); const myBets = (() => { setCurrentUserId("1001"); const m = new MyBetsController(backend, { settings: undefined, addListener: () => () => {} } as any); m.start(); return m; })();
  backend.answer("SUBSCRIBE_USER_NOTIFICATIONS", { subid: "notes" });
  myBets.reload();
  // Sent before the history's answer, which offers 5 for both bets: bet 1 must keep 7, and null
  // must leave bet 2 without an offer.
  backend.push("notes", { cashout: { 1: { amount: 7 }, 2: null } });
  backend.answer("GET_DUD_HISTORY", { details: { bets: [placedBet(1, { cash_out: 5 }), placedBet(2, { cash_out: 5 })] } });
  const got = [1, 2].map((id) => myBets.find(id)?.cashOut?.toNumber());
  const subs = backend.takeSent().filter(({ command }) => command === "get").length;
  myBets.dispose();
  expect([got, subs]).toEqual([[7, undefined], 0]);
});
