/*
 * Counts the requests that the controller sends as the fake player's verification state changes,
 * first at logins and then within a session.
 */
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { ClientRestrictionsController } from "./ClientRestrictionsController";

test("what players may do is asked at the login of those who have a check to pass, and as it goes on", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const restrictions = new ClientRestrictionsController(backend, player);
  restrictions.start();
  const load = (state: number) => {
    player.load({ id: 1, active_step: 37, active_step_state: state });
    return backend.takeSent().length;
  };
  // `takeSent` empties the list, so each number covers one login: none in state 10, one in state
  // 5.
  expect([load(10), load(5)]).toEqual([0, 1]);
  player.change({ active_step_state: 3 });
  expect(backend.takeSent()).toHaveLength(1);
  restrictions.dispose();
});
