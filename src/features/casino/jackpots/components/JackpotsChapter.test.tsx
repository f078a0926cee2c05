import { expect, test, vi } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { JackpotController } from "../JackpotController";
import { JackpotsChapter } from "./JackpotsChapter";

test("the strip has its room before anybody has asked for jackpots: the first draw comes earlier", () => {
  setSiteConfigJson({ casino: { enabled: true } });
  const jackpots = new JackpotController(
    { answers: new AnswerStream(), send() {}, setResting() {} },
    new FakeBackend(),
    new FakePlayer(),
  );
  const { container, unmount } = renderWith([jackpots], <JackpotsChapter place="top" />);
  expect(container.querySelector("div > div")?.childElementCount).toBe(1);
  unmount();
  // The document takes a moment to measure.
  vi.advanceTimersByTime(0);
  jackpots.dispose();
});
