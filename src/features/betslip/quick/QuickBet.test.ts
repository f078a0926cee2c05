/*
 * Exercises quick bet from the tap to the toast, mostly against a fake backend whose answers each
 * test gives by hand. Taps enter through `toggleSelection`; the tests then read the commands sent,
 * the toasts, alerts and opened pages. Stakes are saved through `set`, which needs the `pages`
 * that are watched anew before each test. The clock moves only when a test advances it, so waits
 * are exact.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { faultTest } from "~tests/faultTest";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { watchPages } from "~tests/watchPages";
import type { BetslipController } from "../BetslipController";
import { noQuickDud, type QuickDudAmountState } from "./QuickDudAmountState";

let pages: ReturnType<typeof watchPages>;

beforeEach(() => {
  pages = watchPages();
});

/** Opens the settings and saves them with these changes; without any, closes them unchanged. */
function set({ quick }: BetslipController, change?: Partial<QuickDudAmountState>) {
  // This runs `editQuickDud` up to its first `await`, so the settings are already open when
  // `pages.close` settles them. Callers await the result, because the new settings are taken over
  // only after that.
  quick.setQuickDudEnabled(true);
  // Changes are laid over `noQuickDud`, not over the current settings, so a field left out goes
  // back to its default.
  return pages.close(change && { ...noQuickDud, ...change });
}

test("whatever goes wrong, a quick bet is placed once", async () => {
  await faultTest({
    command: "create_bets",
    async start(backend, world) {
      const betslip = openBetslip(backend);
      await set(betslip, { stake: "5" });
      // The price comes from the world's own event, so the tap carries a price that the world
      // really offers.
      const [event] = world.sport.find(1, "coming").market("P1XP2").events;
      const tapped = { eventId: event!.id, gameId: 3, price: Number(event!.fields.price) };
      return {
        tap: () => betslip.toggleSelection(tapped),
        // What the player is told is read from the toast, what has happened from the bets that the
        // world holds.
        isToldDone: () =>
          toastQueue.toasts.some(({ message }) => message === "COUPON.DUD_ACCEPTED"),
        dispose: () => betslip.dispose(),
      };
    },
    countDone: (world) => world.players.get("demo")!.bets.size,
  });
});

describe("with quick bet on", () => {
  const tapped = { eventId: 5, gameId: 3, price: 1.85 };
  let backend: FakeBackend;
  let betslip: BetslipController;

  beforeEach(async () => {
    backend = new FakeBackend();
    // Must come before `set`: `editQuickDud` remembers the current user as the owner of the stake.
    setCurrentUserId("7");
    betslip = openBetslip(backend, { balance: 20, sport_bonus: 50, is_bonus_allowed: true });
    // The main balance of 20 doesn't cover 30, but the bonus of 50 does, so this stake counts as
    // valid.
    await set(betslip, { stake: "30" });
    // Drops what was sent so far, so that the tests see only the commands of their own taps.
    backend.takeSent();
  });

  afterEach(() => betslip.dispose());

  // A command without bets shows up as `undefined` instead of vanishing, so an empty list means
  // that nothing at all was sent.
  const takeBets = () => backend.takeSent().flatMap(({ params }) => params?.bets);

  test("a tap bets at the price that was tapped, with the player's settings of that moment", () => {
    const profile = { balance: 20, sport_bonus: 50, is_bonus_allowed: true };
    // The odds settings arrive after the stake was saved, so the bets get them only if the context
    // is read at the tap.
    enterBetslip(betslip, profile, { oddsMode: 1, oddsFormat: 2 });
    betslip.toggleSelection(tapped);
    betslip.toggleSelection({ ...tapped, eventId: 6, price: 0, eventType: "startingPrice" });
    const bet = {
      Type: 1,
      AcceptTypeId: 1,
      OddType: 2,
      EachWay: false,
      IsFreeDudMoney: false,
      Events: [{ SelectionId: 5, Coeficient: 1.85 }],
      IsSuperDud: false,
      Amount: 30,
      IsBonusMoney: true,
    };
    // Both bets go out although neither has been answered, since they have different ids. The
    // starting price is sent as -1, not as the 0 that was tapped.
    expect(takeBets()).toEqual([bet, { ...bet, Events: [{ SelectionId: 6, Coeficient: -1 }] }]);
    expect(betslip.selections).toEqual([]);
  });

  test("of quick taps on a price only the first one bets, however quick the answer", () => {
    const tap = (eventId: number) => {
      betslip.toggleSelection({ ...tapped, eventId });
      backend.answer("DO_QUICK_DUD", { Data: [] });
      vi.advanceTimersByTime(300);
    };
    // The taps on 5 come at 0, 600, 900 and 1200 ms. The last is more than 1000 ms after the
    // first, yet it's ignored, because ignored taps also restart the pause.
    for (const eventId of [5, 6, 5, 5, 5]) tap(eventId);
    expect(takeBets()).toMatchObject([5, 6].map((SelectionId) => ({ Events: [{ SelectionId }] })));
    vi.advanceTimersByTime(1000);
    // This tap comes at 2500 ms, 1300 after the last one on 5, so it bets again.
    tap(5);
    expect(takeBets()).toHaveLength(1);
  });

  test("the player waits for what takes longer", () => {
    betslip.toggleSelection(tapped);
    vi.advanceTimersByTime(500);
    backend.answer("DO_QUICK_DUD");
    betslip.toggleSelection({ ...tapped, eventId: 6 });
    vi.advanceTimersByTime(500);
    // The one page is the settings sheet from `beforeEach`. The first bet took 500 ms, the second
    // has waited 500 so far, and the loading sheet needs 600 in a row.
    expect(pages.opened).toHaveLength(1);
    vi.advanceTimersByTime(500);
    expect(pages.opened.at(-1)).toMatchObject({
      name: "QuickDudLoadingSheet",
      sheet: { isHeld: true },
    });
    backend.refuse("DO_QUICK_DUD", "PriceWasChanged", "The price has changed");
    expect([betslip.quick.isPlacing, toastQueue.toasts.at(-1)?.message]).toEqual([
      false,
      "The price has changed",
    ]);
  });

  test("no price looks picked, and the tapped one of a runner's two waits for its bet", () => {
    betslip.addSelection(tapped);
    const looks = () =>
      (["regular", "startingPrice"] as const).map((eventType) =>
        betslip.lookOf({ id: tapped.eventId, eventType }),
      );
    const seen: (readonly string[])[] = [];
    // Records the looks at each notification, so a change that listeners aren't told about would
    // be missed here and fail the test.
    betslip.addListener(() => seen.push(looks()));
    betslip.toggleSelection(tapped);
    expect(seen.at(-1)).toEqual(["loading", "unselected"]);
    backend.answer("DO_QUICK_DUD", { Data: [] });
    expect(seen.at(-1)).toEqual(["unselected", "unselected"]);
    betslip.quick.setQuickDudEnabled(false);
    expect(seen.at(-1)).toEqual(["selected", "unselected"]);
  });

  test("once the slip has ended it, it begins without a stake", () => {
    betslip.sheet.open();
    betslip.quick.setQuickDudEnabled(true);
    // Compares by identity, as `QuickBet` itself does to tell whether a stake is set.
    expect(betslip.quick.settings).toBe(noQuickDud);
  });

  test("what isn't a tap on a price goes into the slip", () => {
    betslip.addSelection(tapped);
    expect([betslip.isSelected(5), takeBets()]).toEqual([true, [undefined]]);
  });

  test("a stake that the chosen balance doesn't cover is not sent", async () => {
    // Saved while the balance is still 20, which just covers the stake. With 19 the settings would
    // have been rejected at once, and the tap would never reach the balance check.
    await set(betslip, { stake: "20", paysFromMainBalance: true });
    enterBetslip(betslip, { balance: 19, sport_bonus: 50, is_bonus_allowed: true });
    betslip.toggleSelection(tapped);
    expect([takeBets(), alertQueue.alerts.at(-1)?.title]).toEqual([
      [],
      "COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.TITLE",
    ]);
  });

  test("leaving the settings changes nothing; a stake that can't be placed switches it off", async () => {
    await set(betslip);
    expect([betslip.quick.isOn, betslip.quick.settings.stake]).toEqual([true, "30"]);
    // Now 29 without a bonus has to cover the kept stake of 30, so closing the settings finds it
    // invalid.
    enterBetslip(betslip, { balance: 29 });
    await set(betslip);
    expect([betslip.sheet.viewState, betslip.quick.settings]).toEqual(["empty", noQuickDud]);
  });

  test("another player's taps don't bet what this one has set", () => {
    setCurrentUserId("8");
    // The balance of 500 would cover the stake, so only the change of player can keep the tap from
    // betting.
    enterBetslip(betslip, { balance: 500 });
    betslip.toggleSelection(tapped);
    expect([betslip.isSelected(5), betslip.sheet.viewState]).toEqual([true, "collapsed"]);
  });
});
