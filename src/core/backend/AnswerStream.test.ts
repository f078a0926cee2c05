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

test("an answer added during a delivery reaches everyone after it", () => {
  const stream = new AnswerStream();
  const heard: string[] = [];
  stream.addListener(({ rid }) => {
    heard.push(`first ${rid}`);
    if (rid === "A") stream.emit(answer("B"));
  });
  stream.addListener(({ rid }) => heard.push(`second ${rid}`));
  stream.emit(answer("A"));
  expect(heard).toEqual(["first A", "second A", "first B", "second B"]);
});

test("a listener that fails is reported, one that was ended hears nothing more", () => {
  const stream = new AnswerStream();
  const heard: string[] = [];
  stream.addListener(() => {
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

test("whoever asked hears the answer before all others, however late they came", () => {
  const stream = new AnswerStream();
  const heard: string[] = [];
  stream.addListener(() => heard.push("others"));
  const dispose = stream.addFirstListener(() => heard.push("asker"));
  stream.emit(answer("A"));
  dispose();
  stream.emit(answer("B"));
  expect(heard).toEqual(["asker", "others", "others"]);
});
