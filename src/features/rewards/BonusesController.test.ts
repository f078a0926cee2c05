import { afterEach, beforeEach, expect, test } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import type { UserProfile } from "@/features/auth/UserProfile";
import { FakeBackend } from "~tests/FakeBackend";
import { takeErrors } from "~tests/reportedErrors";
import { BonusesController } from "./BonusesController";

const rid = "GET_SPORT_BONUS_RULES";
const profileLoads = new AnswerStream<UserProfile>();

let backend: FakeBackend;
let bonuses: BonusesController;

beforeEach(() => {
  backend = new FakeBackend();
  bonuses = new BonusesController(backend, { profileLoads });
  bonuses.start();
});

afterEach(() => bonuses.dispose());

const read = () => [bonuses.rulesStatus, bonuses.sportBonusRules.map(({ dudType }) => dudType)];

test("rules stay while they are asked for anew, for another player or after a failure", () => {
  backend.answer(rid, { details: [{ DudType: 2 }, { DudType: "2" }, { DudType: 3 }] });
  expect(takeErrors()).toHaveLength(1);
  expect(read()).toEqual(["loaded", [2, 3]]);
  profileLoads.add({} as UserProfile);
  expect(read()).toEqual(["loading", [2, 3]]);
  backend.refuse(rid);
  expect(read()).toEqual(["error", [2, 3]]);
  bonuses.loadSportBonusRules();
  backend.answer(rid, {});
  expect(read()).toEqual(["loaded", []]);
});
