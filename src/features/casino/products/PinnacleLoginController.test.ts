/*
 * Drives both logins through a fake backend and a fake player: one succeeds and one is refused,
 * then the refused one is retried by hand and again when the player's profile loads.
 */
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { PinnacleLoginController } from "./PinnacleLoginController";

test("the two logins are independent, and a refused one can be retried", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const pinnacle = new PinnacleLoginController(backend, player);
  pinnacle.loginToPinnacle(2);
  expect(backend.takeSent().map(({ params }) => params)).toEqual([
    { odd_type: 2, is_esport: false },
    { odd_type: 2, is_esport: true },
  ]);
  backend.answer("PINNACLE_LOGIN_SPORT", { details: { loginUrl: "https://sport" } });
  backend.refuse("PINNACLE_LOGIN_ESPORT");
  expect(pinnacle.logins).toEqual({
    sport: { status: "loaded", url: "https://sport" },
    esport: { status: "error", url: "" },
  });
  pinnacle.login("esport", 2);
  expect(pinnacle.logins.esport.status).toBe("loading");
  // An answer without a URL counts as a failure, so the e-sports login is in error again, which
  // the automatic retry below depends on.
  backend.answer("PINNACLE_LOGIN_ESPORT", { details: { loginUrl: null } });
  expect(pinnacle.logins.esport.status).toBe("error");
  // Empties the record of requests, so the last check sees only those that the loaded profile
  // causes.
  backend.takeSent();
  // The player is logged in again after a reconnect.
  player.load();
  expect(backend.takeSent().map(({ rid }) => rid)).toEqual(["PINNACLE_LOGIN_ESPORT"]);
  pinnacle.dispose();
});
