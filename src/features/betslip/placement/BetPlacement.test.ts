import { Decimal } from "decimal.js";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { faultTest } from "~tests/faultTest";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import type { Game } from "../../../../sandbox/sport/Game";
import type { BetslipController } from "../BetslipController";

const toasts = () => toastQueue.toasts.map(({ message }) => message);

const stake = (betslip: BetslipController, amount: string) => {
  for (const { id } of betslip.cards.list) betslip.cards.setCardStake(id, amount);
};

/** The first price of a game, as tapped. */
function priceOf(game: Game) {
  const [event] = game.market("P1XP2").events;
  return { eventId: event!.id, gameId: game.item.id, price: Number(event!.fields.price) };
}

test.each([
  ["a bet", "5", "COUPON.DUD_ACCEPTED"],
  // Refused for its high stake, then sent again as a super bet.
  ["a bet for the bookmaker to look at", "150000", "COUPON.SUPER_DUD.IN_PROCESS.SUBTITLE"],
])("whatever goes wrong, %s is placed once", async (_what, amount, done) => {
  setSiteConfigJson({ betting_options: { super_dud: { enabled: true } } });
  const player = { balance: 200_000, is_super_dud_available: true };
  await faultTest({
    command: "create_bets",
    start(backend, world) {
      world.players.get("demo")?.change(player);
      const betslip = openBetslip(backend, player);
      betslip.toggleSelection(priceOf(world.sport.find(1, "coming")));
      stake(betslip, amount);
      return {
        tap: () => betslip.placement.placeBets(betslip.cards.list),
        isToldDone: () => toasts().includes(done),
        dispose: () => betslip.dispose(),
      };
    },
    countDone: (world) => world.players.get("demo")!.bets.size,
  });
});

describe("with a price of 1.85 in the slip", () => {
  const tapped = { eventId: 5, gameId: 3, price: 1.85 };
  let backend: FakeBackend;
  let betslip: BetslipController;

  beforeEach(() => {
    backend = new FakeBackend();
    betslip = openBetslip(backend, { balance: 20, sport_bonus: 5 });
    betslip.toggleSelection(tapped);
  });

  afterEach(() => betslip.dispose());

  const place = (cards = betslip.cards.list) => {
    backend.takeSent();
    betslip.placement.placeBets(cards);
    return backend.takeSent();
  };

  test("a bet is sent at the rendered price, with the player's settings at the tap", () => {
    stake(betslip, "5");
    const rendered = betslip.cards.list;
    enterBetslip(betslip, { balance: 20, sport_bonus: 4.99 }, { oddsMode: 1, oddsFormat: 2 });
    const event = { 5: { id: 5, price: 1.5 } };
    const game = { 3: { id: 3, market: { 4: { id: 4, event } } } };
    const data = { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } };
    backend.answer("5", { subid: "s", data });
    const bet = {
      Type: 1,
      AcceptTypeId: 1,
      OddType: 2,
      EachWay: false,
      IsFreeDudMoney: false,
      Events: [{ SelectionId: 5, Coeficient: 1.85 }],
      IsSuperDud: false,
      Amount: 5,
      IsBonusMoney: false,
    };
    const command = { command: "create_bets", params: { bets: [bet] }, rid: "CREATE_BETS" };
    expect(place(rendered)).toEqual([command]);
    backend.refuse("CREATE_BETS", "PriceWasChanged", "The price has changed");
    expect([toasts(), betslip.isSelected(5)]).toEqual([["The price has changed"], true]);
  });

  test.each([
    ["", "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE", undefined],
    ["0.", "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE", "COUPON.VALIDATION.MIN_DUD_ERROR"],
    ["0.4", "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE", "COUPON.VALIDATION.MIN_DUD_ERROR"],
    [
      "20.01",
      "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE",
      "COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.SUB_TITLE",
    ],
  ])("a stake of %j can't be placed", (amount, problem, stakeProblem) => {
    setCurrentCurrency("EUR");
    setPartnerConfig({ ...defaultPartnerConfig, minDudStakes: { EUR: new Decimal("0.5") } });
    stake(betslip, amount);
    expect(betslip.cards.problem?.key).toBe(problem);
    expect(betslip.cards.list[0]?.stakeProblem?.key).toBe(stakeProblem);
    expect(place()).toEqual([]);
  });

  test("while a bet is being placed, no tap elsewhere takes it out of the slip", () => {
    stake(betslip, "5");
    place();
    const other = { eventId: 6, gameId: 6, price: 2 };
    const tapElsewhere = () => {
      betslip.toggleSelection(tapped);
      return betslip.booking.filler.fill([other], true);
    };
    expect([tapElsewhere(), betslip.isSelected(5)]).toEqual([false, true]);
    expect(toasts()).toEqual(["COUPON.QUICK_DUD2.DUD_LOADING"]);
    backend.refuse("CREATE_BETS");
    expect([tapElsewhere(), betslip.isSelected(5)]).toEqual([true, false]);
  });

  test("a late answer settles its own bet, and leaves the same outcome of the next one alone", () => {
    setSiteConfigJson({
      betting_options: { coupon_tabs: { multiple_tab: { enabled: true } } },
    });
    for (const eventId of [6, 7]) betslip.toggleSelection({ eventId, gameId: eventId, price: 2 });
    stake(betslip, "5");
    expect(place()).toMatchObject([{ params: { bets: [{ Type: 2 }] } }]);
    vi.advanceTimersByTime(30_000);
    betslip.toggleSelection(tapped);
    betslip.toggleSelection(tapped);
    const events = [{ selection_id: 5 }, { selection_id: 6 }, { selection_id: 7 }];
    backend.answer("CREATE_BETS", { Data: [{ dud_id: 1, events }] });
    expect(toasts()).toEqual(["COUPON.DUD_ACCEPTED"]);
    expect(betslip.selections.map(({ eventId }) => eventId)).toEqual([5]);
  });

  test("a bet in doubt stays so, whatever is placed beside it", () => {
    betslip.toggleSelection({ ...tapped, eventId: 6, gameId: 6 });
    const [first, second] = betslip.cards.list;
    const placeAlone = (cardId: string) => {
      stake(betslip, "");
      betslip.cards.setCardStake(cardId, "5");
      return place().length;
    };
    placeAlone(first!.id);
    vi.advanceTimersByTime(30_000);
    expect(placeAlone(second!.id)).toBe(1);
    backend.answer("CREATE_BETS_2", { Data: [{ dud_id: 1, events: [{ selection_id: 6 }] }] });
    expect(placeAlone(first!.id)).toBe(0);
    expect(alertQueue.alerts.at(-1)?.title).toBe("COUPON.DOUBT.QUESTION");
  });

  test("a resend holds the cards and the settings of the tap, whatever the slip holds by then", () => {
    setCurrentFlavor("rustevolan_ua");
    setPartnerConfig({
      ...defaultPartnerConfig,
      isSuperbetOnLive: true,
      isSuperbetOnPrematch: true,
    });
    setSiteConfigJson({
      betting_options: { super_dud: { enabled: true, confirmation: { enabled: true } } },
    });
    const player = { balance: 20, sport_bonus: 5, is_super_dud_available: true };
    enterBetslip(betslip, player);
    stake(betslip, "5");
    const [first] = place();
    betslip.toggleSelection({ ...tapped, eventId: 6 });
    stake(betslip, "1");
    enterBetslip(betslip, player, { oddsMode: 2 });
    const lastBets = () => backend.takeSent().at(-1)?.params?.bets;
    const [bet] = (first?.params?.bets ?? []) as JsonObject[];

    backend.refuse("CREATE_BETS", "BonusNotFound");
    expect(lastBets()).toEqual([{ ...bet, IsBonusMoney: false }]);
    backend.refuse("CREATE_BETS_RESEND_1", "ClientDudStakeLimitError");
    expect([toasts(), backend.takeSent()]).toEqual([[], []]);
    alertQueue.alerts[0]?.actions[0]?.onPressed?.();
    const superBet = { ...bet, IsBonusMoney: false, IsSuperDud: true, AcceptTypeId: -1 };
    expect(lastBets()).toEqual([superBet]);

    backend.refuse("CREATE_BETS_RESEND_2", "ClientDudStakeLimitError");
    setCurrentUserId("8");
    enterBetslip(betslip, player);
    alertQueue.alerts[1]?.actions[0]?.onPressed?.();
    expect(lastBets(), "with the next player's money").toBeUndefined();
  });
});
