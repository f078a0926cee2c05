/*
 * Runs the controller against a fake backend and checks what it sends and which boosts it then
 * holds. The tests cover the reading of answers, retries after refusals, and how the list of all
 * boosts is joined with the answers for single games. `takeSent` also empties the record of sent
 * commands, so each call sees only those since the one before.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { FakeBackend } from "~tests/FakeBackend";
import { BoostedSelectionsController } from "./BoostedSelectionsController";

test("each game has its boosted outcomes, which stay during a reload", () => {
  const backend = new FakeBackend();
  const boosts = new BoostedSelectionsController(backend);
  boosts.start();
  // Code 2 is "preMatchOnly"; 9 has no entry, so it falls back to "liveAndPreMatch". The `null`
  // and the key "abc" are skipped.
  const details = { 3: [{ Id: 5, BoostType: 2 }, null, { Id: 6, BoostType: 9 }], abc: [{ Id: 7 }] };
  backend.answer("GET_BOOSTED_SELECTIONS", { details });
  const known = new Map([
    [
      3,
      [
        { id: 5, kind: "preMatchOnly" },
        { id: 6, kind: "liveAndPreMatch" },
      ],
    ],
  ]);
  expect(boosts.boostedByGame).toEqual(known);
  backend.reconnect();
  expect(boosts.boostedByGame).toEqual(known);
  // The request is already under way.
  boosts.refresh();
  // One request from `start` and one from the reconnect: `refresh` adds none while the status is
  // "loading".
  expect(backend.takeSent()).toHaveLength(2);
  backend.answer("GET_BOOSTED_SELECTIONS", {});
  expect(boosts.boostedByGame).toEqual(new Map());
  boosts.refresh();
  expect(backend.takeSent()).toHaveLength(1);
  boosts.dispose();
});

test("after a refusal, boosts are retried with backoff until there is an answer", () => {
  const backend = new FakeBackend();
  const boosts = new BoostedSelectionsController(backend);
  boosts.start();
  // The first refusal is followed by a pause of 30 s, the second by one of 60 s. One ms before the
  // end, nothing may have been sent.
  for (const pause of [30_000, 60_000]) {
    backend.refuse("GET_BOOSTED_SELECTIONS");
    backend.takeSent();
    vi.advanceTimersByTime(pause - 1);
    expect(backend.takeSent()).toEqual([]);
    vi.advanceTimersByTime(1);
    expect(backend.takeSent()).toHaveLength(1);
  }
  backend.answer("GET_BOOSTED_SELECTIONS", { details: { 3: [{ Id: 5 }] } });
  // An hour passes without another request, so the answer has ended the retries.
  vi.advanceTimersByTime(3_600_000);
  expect([boosts.boostedByGame.size, backend.takeSent()]).toEqual([1, []]);
  boosts.dispose();
});

test("the boosts of an open game come from its own request, not from the list of all", () => {
  const backend = new FakeBackend();
  const boosts = new BoostedSelectionsController(backend);
  boosts.start();
  // Pairs of a game's id and the id of its first boost.
  const known = () => [...boosts.boostedByGame].map(([game, [boost]]) => [game, boost?.id]);
  backend.answer("GET_BOOSTED_SELECTIONS", { details: { 3: [{ Id: 5 }] } });
  backend.takeSent();
  const dispose = boosts.requestFor(7);
  const [{ params, rid } = { rid: "" }] = backend.takeSent();
  expect(params).toEqual({ match_ids: [7] });
  backend.answer(rid ?? "", { details: { 7: [{ Id: 8 }] } });
  const both = [
    [3, 5],
    [7, 8],
  ];
  expect(known()).toEqual(both);

  backend.reconnect();
  // The list answers before the game's own request does. Game 7 stays, because the former answer
  // for it still counts during the reload.
  backend.answer("GET_BOOSTED_SELECTIONS", { details: { 3: [{ Id: 5 }] } });
  expect(known()).toEqual(both);
  dispose();
  boosts.refresh();
  // Disposing alone doesn't rebuild the map: game 7 goes when the list's next answer is joined.
  backend.answer("GET_BOOSTED_SELECTIONS", { details: { 3: [{ Id: 5 }] } });
  expect(known()).toEqual([[3, 5]]);
  boosts.dispose();
});

test("a boost that is over disappears from its game's page, also after a reconnect", () => {
  const backend = new FakeBackend();
  const boosts = new BoostedSelectionsController(backend);
  boosts.start();
  // Answers what has been sent since the last call. Only the request for a single game has
  // `match_ids`, which tells the two apart.
  const answerBoth = (ofAll: JsonObject, ofGame: JsonObject) => {
    for (const { params, rid = "" } of backend.takeSent()) {
      backend.answer(rid, { details: params?.match_ids ? ofGame : ofAll });
    }
    return [...boosts.boostedByGame.keys()];
  };
  const dispose = boosts.requestFor(3);
  const boost = [{ Id: 5 }];
  // The list still has game 3, but the game's own empty answer removes it.
  expect(answerBoth({ 3: boost, 4: boost }, {})).toEqual([4]);
  backend.reconnect();
  // Game 3 comes last, since single games are added after the list's entries.
  expect(answerBoth({ 4: boost }, { 3: boost })).toEqual([4, 3]);
  backend.reconnect();
  expect(answerBoth({ 4: boost }, {})).toEqual([4]);
  dispose();
  boosts.dispose();
});
