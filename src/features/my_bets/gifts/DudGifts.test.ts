/*
 * Checks that a bet can't be given away twice, first under the faults that the shared fault test
 * plays through, then with a second tap right after an accepted gift.
 */
import { expect, test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { faultTest } from "~tests/faultTest";
import { openMyBets } from "~tests/openMyBets";

test("whatever goes wrong, a bet is given away once", () => {
  // Counts requests: there must be only one, even though the backend refuses a second.
  let timesAsked = 0;
  return faultTest({
    command: "send_gift_dud",
    start(backend, world) {
      timesAsked = 0;
      const give = world.commands.get("send_gift_dud")!;
      // Wraps the fake backend's own handler, so that each arriving request is counted before it
      // is carried out or refused.
      world.command("send_gift_dud", (...call) => {
        timesAsked += 1;
        return give(...call);
      });
      const bet = { id: 7, type: 1, outcome: 0, date_time: world.clock.seconds, events: [] };
      world.players.get("demo")!.bets.set(bet.id, bet);
      const myBets = openMyBets(backend);
      return {
        tap: () => myBets.gifts.sendGiftDud(bet.id, "demo-dollar@example.com"),
        isToldDone: () =>
          alertQueue.alerts.some(({ title }) => title === "GIFT_DUD.TITLES.SUCCESS"),
        dispose: () => myBets.dispose(),
      };
    },
    // Reports requests instead of completed gifts, since a refused repeat would otherwise go
    // unnoticed.
    countDone: () => timesAsked,
  });
});

test("a bet that was given away can't be given again while the list reloads", () => {
  const backend = new FakeBackend();
  const myBets = openMyBets(backend);
  myBets.gifts.sendGiftDud(7, "ann@x.y");
  backend.answer("SEND_GIFT_DUD");
  myBets.gifts.sendGiftDud(7, "bob@x.y");
  // The second command sent is the reload of the list, which has no email; a second gift would
  // show Bob's address here.
  expect(backend.sent.map(({ params }) => params?.email)).toEqual(["ann@x.y", undefined]);
  myBets.dispose();
});
