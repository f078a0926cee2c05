import { test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { faultTest } from "~tests/faultTest";
import { openMyBets } from "~tests/openMyBets";

test("whatever goes wrong, a bet is given away once", () => {
  // The backend refuses the second time, but nobody should ask for it.
  let timesAsked = 0;
  return faultTest({
    command: "send_gift_dud",
    start(backend, world) {
      timesAsked = 0;
      const give = world.commands.get("send_gift_dud")!;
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
    countDone: () => timesAsked,
  });
});
