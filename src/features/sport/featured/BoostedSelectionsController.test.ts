import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { BoostedSelectionsController } from "./BoostedSelectionsController";

test("each game has its boosted outcomes, which stay until the next answer", () => {
  const backend = new FakeBackend();
  const boosts = new BoostedSelectionsController(backend);
  boosts.start();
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
  // It's on its way already.
  boosts.refresh();
  expect(backend.takeSent()).toHaveLength(2);
  backend.answer("GET_BOOSTED_SELECTIONS", {});
  expect(boosts.boostedByGame).toEqual(new Map());
  boosts.refresh();
  expect(backend.takeSent()).toHaveLength(1);
  boosts.dispose();
});
