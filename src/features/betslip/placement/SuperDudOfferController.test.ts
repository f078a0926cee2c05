/*
 * Checks what the player sees of a super bet's review: the alert with a counter-offer and the
 * toast with the final decision. The first test runs the controller with a real session against a
 * simulated bookmaker and lets faultTest disturb the answer to the offer. The others push changes
 * of the profile by hand. For these, the order matters: a push has a visible effect only once some
 * answer has shown that the bet is a super bet, and a push that came earlier is looked at again
 * then.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { OddsFormatter, oddsFormats } from "@/core/formats/OddsFormatter";
import { setTexts } from "@/core/localization/translate";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { SuperDudOfferController } from "./SuperDudOfferController";

const toasts = () => toastQueue.toasts.map(({ message }) => message);

const settings = { oddsFormat: oddsFormats.hongKong, ladder: new Map(), priceDecimals: 2 };
const odds = { formatter: new OddsFormatter(settings) };

const isOffer = ({ testID }: { readonly testID: string }) => testID === "CounterOffer";

test("whatever goes wrong, an offer is accepted once", async () => {
  await faultTest({
    command: "super_dud_answer",
    async start(backend, world) {
      const { preferences, secureStore } = new FakePhone();
      const session = new UserSessionController(backend, preferences, secureStore);
      const offers = new SuperDudOfferController(backend, session, odds);
      offers.start();
      session.reloadUserInfo();
      // Loads the profile again after a reconnect, since the decision on a bet is part of it and
      // may have changed in the meantime.
      backend.answers.addListener(({ rid }) => rid === "RECONNECT" && session.reloadUserInfo());

      // A bet of 150,000 is three times the bookmaker's usual limit: he offers to take twice the limit.
      const demo = world.players.get("demo")!;
      demo.change({ is_super_dud_available: true, balance: 200_000 });
      const game = world.sport.find(1, "coming");
      game.setPrices("P1XP2", 2, 3.4, 4);
      const Events = [{ SelectionId: game.market("P1XP2").events[0]!.id, Coeficient: 2 }];
      const bet = { Type: 1, AcceptTypeId: -1, IsSuperDud: true, Amount: 150_000, Events };
      backend.request({ command: "create_bets", params: { bets: [bet] } }, () => {});
      // The first step lets the bet reach the simulated bookmaker, the 6 seconds of world time
      // bring his offer, and the last step delivers it to the alert queue.
      await vi.advanceTimersByTimeAsync(10);
      world.advance(6000);
      await vi.advanceTimersByTimeAsync(10);
      expect(alertQueue.alerts.filter(isOffer)).toHaveLength(1);
      return {
        // Accepts, as the first action is the accepting one. Without an open offer it does
        // nothing, so it can be called repeatedly.
        tap() {
          const offer = alertQueue.alerts.find(isOffer);
          if (!offer) return;
          alertQueue.close(offer);
          offer.actions[0]?.onPressed?.();
        },
        // No texts are set in this test, so the toast starts with the text's key. The name and id
        // of the bet follow it.
        isToldDone: () =>
          toasts().some((text) => text.startsWith("COUPON.SUPER_DUD.TOAST.ACCEPTED")),
        dispose() {
          offers.dispose();
          session.dispose();
        },
      };
    },
    // Acceptances are counted by the refunds in the player's account: of the 150,000 staked, the
    // offer takes only twice the limit of 50,000.
    countDone: (world) =>
      world.players.get("demo")!.movements.filter(({ what }) => what.startsWith("refund")).length,
  });
});

describe("of the super bet 42", () => {
  let backend: FakeBackend;
  let player: FakePlayer;
  let offers: SuperDudOfferController;

  beforeEach(() => {
    backend = new FakeBackend();
    player = new FakePlayer();
    offers = new SuperDudOfferController(backend, player, odds);
    offers.start();
    const bets = [{ id: 42, is_super_dud: true }, { id: 43 }];
    // The controller listens to all answers, so this one needs no request. It makes 42 known as a
    // super bet, and 43 stays unknown.
    backend.answer("GET_DUD_HISTORY", { details: { bets } });
  });

  afterEach(() => offers.dispose());

  const push = (betId: number, news: JsonObject) => player.update({ superDuds: { [betId]: news } });

  // Status 0 alone means that the bet is under review. Only together with the flag is it an offer.
  const offer = { super_dud_status: 0, is_counteroffer: true, super_dud_id: 42 };

  test("the player hears what became of it, once; of other bets there is no word", () => {
    const REJECTED = "Sorry!";
    setTexts({
      COUPON: {
        SUPER_DUD: { TOAST: { REJECTED } },
        MY_BETS_FILTER: { DUD_ID: { TITLE: "Bet" } },
      },
    });
    push(43, { super_dud_status: 2 });
    push(42, { super_dud_status: 0 });
    push(42, { super_dud_status: -2 });
    // The entry changes, but the decision read from it is still "rejected", so there is no second
    // toast.
    push(42, { super_dud_amount: "7" });
    expect(toasts()).toEqual(["Sorry! Bet 42"]);
  });

  // Covers the other way to get to know a bet, too: the answer to placing it, which has its id in
  // dud_id.
  test("booleans and codes can come as numbers or strings", () => {
    backend.answer("CREATE_BETS", { Data: [{ dud_id: 45, is_superbet: 1 }] });
    push(45, { ...offer, super_dud_status: "0", is_counteroffer: "1" });
    expect(alertQueue.alerts.filter(isOffer)).toHaveLength(1);
    push(45, { super_dud_status: "2" });
    // The acceptance closes the open offer before its own toast appears.
    expect([alertQueue.alerts.filter(isOffer).length, toasts().length]).toEqual([0, 1]);
  });

  test("each offer is shown until it's answered, replaced or over, and for its player alone", () => {
    const prices = () =>
      alertQueue.alerts.filter(isOffer).map(({ result }) => result?.amount?.text);
    setTexts({ CONTER_OFFER: { SUBTITLE2: "{coef}" } });
    push(42, { ...offer, super_dud_price: "1.9", super_dud_amount: "50" });
    push(42, { super_dud_price: "1.8" });
    // The second push holds only a price. Merged with the first it's still an offer, and its alert
    // replaces the one for 1.9. Hong Kong odds leave out the stake, so 1.8 is shown as 0.80.
    expect(prices()).toEqual(["0.80"]);
    push(42, { super_dud_status: 2 });
    expect(prices()).toEqual([]);
    push(42, { ...offer, super_dud_price: "1.7" });
    // Logging out closes the alert, so the next player can't answer it.
    player.forget();
    expect(prices()).toEqual([]);
  });

  // Here the review arrives before the bet. Only -5, the code of a bet on hold, lets it be told
  // afterwards. Bets with another outcome are settled or decided already, so neither an alert nor
  // a toast appears.
  test.each([
    [-5, offer, 1],
    [2, offer, 0],
    [0, { super_dud_status: 2 }, 0],
  ])("a bet with the outcome %i is only heard of after %j: %i offers", (outcome, news, count) => {
    push(44, news);
    const bets = [{ id: 44, is_super_dud: true, outcome }];
    // The second answer lists the same bet again and mustn't show its offer twice.
    for (const rid of ["GET_DUD_HISTORY", "AGAIN"]) backend.answer(rid, { details: { bets } });
    expect([alertQueue.alerts.filter(isOffer).length, toasts()]).toEqual([count, []]);
  });
});
