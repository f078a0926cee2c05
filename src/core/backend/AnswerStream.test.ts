/*
 * Covers the order and isolation that `AnswerStream` promises its listeners. Each listener writes
 * to `heard`, so that one list shows who was called, when and with what.
 */
import { expect, test } from "vitest";
import { takeErrors } from "~tests/reportedErrors";
import { AnswerStream } from "./AnswerStream";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";

const answer = (rid: string): CustomCorvexAnswer => ({
  rid,
  data: {},
  error: false,
  errorText: "",
  errorCode: "",
  errorAnalytics: "",
});

test("an answer emitted during a delivery reaches all listeners after it", () => {
  const stream = new AnswerStream();
  const heard: string[] = [];
  stream.addListener(({ rid }) => {
    heard.push(`first ${rid}`);
    // Emitted in the middle of delivering "A". It has to queue, or "first B" would come before
    // "second A".
    if (rid === "A") stream.emit(answer("B"));
  });
  stream.addListener(({ rid }) => heard.push(`second ${rid}`));
  stream.emit(answer("A"));
  expect(heard).toEqual(["first A", "second A", "first B", "second B"]);
});

test("a listener that throws is reported, a removed one isn't called any more", () => {
  const stream = new AnswerStream();
  const heard: string[] = [];
  stream.addListener(() => {
    // Removes the last listener while "A" is being delivered, before its turn, so it must hear
    // nothing. For "B" the call has no further effect, but the throw makes a second report.
    endLast();
    throw new Error("broken listener");
  });
  stream.addListener(({ rid }) => heard.push(rid));
  const endLast = stream.addListener(() => heard.push("ended, but heard"));
  stream.emit(answer("A"));
  stream.emit(answer("B"));
  expect(heard).toEqual(["A", "B"]);
  expect(takeErrors()).toHaveLength(2);
});

test("first listeners get an answer before all others, however late they were added", () => {
  const stream = new AnswerStream();
  const heard: string[] = [];
  stream.addListener(() => heard.push("others"));
  // Added after "others", yet expected before it. Once disposed, it misses "B".
  const dispose = stream.addFirstListener(() => heard.push("asker"));
  stream.emit(answer("A"));
  dispose();
  stream.emit(answer("B"));
  expect(heard).toEqual(["asker", "others", "others"]);
});
