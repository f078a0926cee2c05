/*
 * Plays taps, answers, a refusal and a logout in turn against a fake backend and player, checking
 * what was requested, told and awaited along the way.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { TokenAccountController } from "./TokenAccountController";

test("who has tokens is never asked to open an account, however late the list of accounts is", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const requestChildSession = vi.fn();
  const tokens = new TokenAccountController(backend, player, { requestChildSession });
  tokens.start();
  player.load({ currency: "EUR" });
  // Answers the pending request with one token account holding this balance.
  const answer = (Balance: number) =>
    backend.answer("GET_CHILDREN_BALANCES", { details: [{ CurrencyId: "KZQ", Balance }] });
  const told = () => alertQueue.alerts.map(({ title }) => title);

  // The second tap comes while the first is waiting, so only one request goes out.
  tokens.open();
  tokens.open();
  expect([backend.takeSent().length, told(), tokens.isWaiting]).toEqual([1, [], true]);
  answer(3000);
  expect([requestChildSession.mock.calls, told(), tokens.isWaiting]).toEqual([
    [["KZQ"]],
    [],
    false,
  ]);

  // A failed request doesn't mean that the account is empty.
  tokens.open();
  backend.refuse("GET_CHILDREN_BALANCES");
  expect(told()).toEqual(["USER.USER_ALERTS.ERROR_TITLE"]);
  tokens.open();
  // A balance of 0 in a real answer does lead to the offer, which is the second alert.
  answer(0);
  expect(told()[1]).toBe("MULTI_WALLET.CREATE_KZQ_WALLET.ALERT.TITLE");

  // Logout drops the pending request: the late 3000 leaves the count of session requests at the
  // earlier 1.
  tokens.open();
  player.forget();
  answer(3000);
  expect([requestChildSession.mock.calls.length, tokens.isWaiting]).toEqual([1, false]);
  tokens.dispose();
});
