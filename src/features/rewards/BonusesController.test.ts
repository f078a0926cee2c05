import { afterEach, beforeEach, expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { takeErrors } from "~tests/reportedErrors";
import { BonusesController } from "./BonusesController";

const rid = "GET_SPORT_BONUS_RULES";

let backend: FakeBackend;
let player: FakePlayer;
let bonuses: BonusesController;

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  bonuses = new BonusesController(backend, player);
  bonuses.start();
});

afterEach(() => bonuses.dispose());

const read = () => [bonuses.rules.status, bonuses.sportBonusRules.map(({ dudType }) => dudType)];

test("rules stay while they are asked for anew, for another player or after a failure", () => {
  backend.answer(rid, { details: [{ DudType: 2 }, { DudType: "2" }, { DudType: 3 }] });
  expect(takeErrors()).toHaveLength(1);
  expect(read()).toEqual(["loaded", [2, 3]]);
  player.load();
  expect(read()).toEqual(["loading", [2, 3]]);
  backend.refuse(rid);
  expect(read()).toEqual(["error", [2, 3]]);
  bonuses.loadSportBonusRules();
  backend.answer(rid, {});
  expect(read()).toEqual(["loaded", []]);
});
