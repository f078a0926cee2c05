/*
 * Answers with the ids 7, 7 and 8 go through one `OneSubscription`: the second 7 sends nothing,
 * and 8 unsubscribes from 7, so just one command leaves.
 */
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { OneSubscription } from "./OneSubscription";

test("a new subscription ends the one before, unless the backend has given it the same id", () => {
  const backend = new FakeBackend();
  const subscription = new OneSubscription(backend);
  const stop = backend.answers.addListener((answer) => subscription.take(answer));
  for (const subid of ["7", "7", "8"]) backend.answer("PROFILE", { subid });
  stop();
  expect(backend.sent.map(({ params }) => params?.subid)).toEqual(["7"]);
});
