/*
 * Checks that the strip is already laid out while its controller has no jackpots yet.
 */
import { expect, test, vi } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { JackpotController } from "../JackpotController";
import { JackpotsChapter } from "./JackpotsChapter";

test("reserves the strip's space on the first render, before any request", () => {
  setSiteConfigJson({ casino: { enabled: true } });
  // Nothing feeds the answer stream and send does nothing, so the controller stays in its initial
  // state during the render.
  const jackpots = new JackpotController(
    { answers: new AnswerStream(), send() {}, setPaused() {} },
    new FakeBackend(),
    new FakePlayer(),
  );
  const { container, unmount } = renderWith([jackpots], <JackpotsChapter place="top" />);
  // Finds the outermost div that lies within another div and counts its direct children.
  expect(container.querySelector("div > div")?.childElementCount).toBe(1);
  unmount();
  // Lets the layout be measured.
  vi.advanceTimersByTime(0);
  jackpots.dispose();
});
