import { expect, test } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { JackpotController } from "../JackpotController";
import { JackpotsChapter } from "./JackpotsChapter";

test("the strip has its room before anybody has asked for jackpots: the first draw comes earlier", () => {
  const jackpots = new JackpotController(
    { answers: new AnswerStream(), send() {} },
    new FakeBackend(),
    new FakePlayer(),
  );
  const { container } = renderWith([jackpots], <JackpotsChapter place="top" />);
  expect(container.firstElementChild?.childElementCount).toBe(1);
});
