/*
 * Drives the cards through a whole betslip, as a player would: outcomes are picked, tabs opened,
 * stakes and switchers set, and then the cards, the selected tab and the problems are read back.
 * The slip is opened anew for each test with a balance of 100, on a fake backend whose answers the
 * test writes itself. One test instead sends the bets of the cards to a sandbox world, to see that
 * it accepts their form. Site and partner settings are global, so the tests set them before the
 * steps that depend on them.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import type { CouponTab, DudType } from "@/core/config/couponTabs";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { FakeBackend } from "~tests/FakeBackend";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { type SelectionFields, selectionOf } from "~tests/selectionOf";
import { connectClient } from "../../../../sandbox/connectClient";
import { World } from "../../../../sandbox/World";
import type { BetslipController } from "../BetslipController";
import { buildCreateDudRequestItem } from "../placement/createBets";
import type { BonusItem } from "./bonusItems";
import type { DudCard } from "./DudCard";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  // Sets the tabs again for each test, since some tests offer others and the site settings outlive
  // the slip.
  offerTabs("single", "multiple", "system", "chain");
  backend = new FakeBackend();
  betslip = openBetslip(backend, { balance: 100 });
});

afterEach(() => betslip.dispose());

function offerTabs(...names: readonly string[]) {
  // "single" becomes the key `single_tab`. Each call writes the settings as a whole, so a test
  // that offers other tabs has to name all that it needs.
  const tabs = Object.fromEntries(names.map((name) => [`${name}_tab`, { enabled: true }]));
  const settings = { multiple_auto_switch: true };
  const counter_offer = { enabled: true };
  setSiteConfigJson({ betting_options: { coupon_tabs: { ...tabs, settings }, counter_offer } });
}

/** Outcome n belongs to game n, unless told otherwise. */
function pick(eventIds: readonly number[], more: SelectionFields = {}) {
  for (const eventId of eventIds) betslip.picks.add(selectionOf(eventId, more));
}

function openTab(name: CouponTab) {
  const tab = betslip.cards.tabState.items.find((item) => item.tab === name);
  betslip.cards.selectTab(tab!);
}

/**
 * Looks the card up anew each time, because a change replaces card objects. It only finds cards of
 * the selected tab: open that first.
 */
const cardOf = (type: DudType): DudCard => betslip.cards.list.find((card) => card.type === type)!;

const stake = (type: DudType, amount: string) =>
  betslip.cards.setCardStake(cardOf(type).id, amount);

/**
 * One entry for each card on the selected tab, then one for the slip as a whole. So a slip with a
 * single card and no problem gives two times undefined. A problem with a card's outcomes hides one
 * with its stake.
 */
const problems = () => [
  ...betslip.cards.list.map((card) => (card.selectionsProblem ?? card.stakeProblem)?.key),
  betslip.cards.problem?.key,
];

describe("what the player has entered", () => {
  test("stays with its card when prices change and on other tabs; other cards stay the same objects", () => {
    offerTabs("complex", "multiple");
    pick([1, 2, 3]);
    openTab("complexTab");
    stake("trixie", "5");
    const { id } = cardOf("trixie");
    const [first, second] = betslip.cards.list;
    // The new price concerns outcome 1 alone. The first card must be a new object so that the
    // change shows, while the second, which doesn't depend on it, must stay the very same one.
    betslip.picks.acceptPrices([selectionOf(1, { price: 3 })]);
    expect(betslip.cards.list[0]).not.toBe(first);
    expect(betslip.cards.list[1]).toBe(second);
    openTab("multipleTab");
    // `find` also knows cards of tabs that aren't selected, unlike `list`.
    expect(betslip.cards.find(id)).toMatchObject({ stake: "5" });
    openTab("complexTab");
    expect(cardOf("trixie")).toMatchObject({ id, stake: "5" });
  });

  test("goes from full-cover bets with the next outcome, and stays with a multiple", () => {
    offerTabs("complex", "multiple");
    pick([1, 2, 3]);
    stake("multiple", "7");
    openTab("complexTab");
    stake("multipleDouble", "5");
    pick([4]);
    expect(cardOf("multiple")).toMatchObject({ stake: "7", selections: { length: 4 } });
    // Picking can change the tab, so the complex tab is opened again before its card is looked up.
    openTab("complexTab");
    expect(cardOf("multipleDouble").stake).toBe("");
    // Back at the three outcomes that the stake was entered for, it still doesn't return: taking
    // an outcome away isn't an undo.
    betslip.picks.remove([4]);
    openTab("complexTab");
    expect(cardOf("multipleDouble").stake).toBe("");
  });

  test("a stake that was meant for a better price isn't bet at the usual one", () => {
    setPartnerConfig({ ...defaultPartnerConfig, isCounterOfferAvailable: true });
    enterBetslip(betslip, { balance: 20 });
    pick([1, 2]);
    betslip.cards.setSwitcher(cardOf("multiple").id, "counterOfferSwitcher", true);
    stake("multiple", "10");
    // The third outcome changes the multiple and the 10 stays. So it's the live outcome that
    // clears the stake below, not just any new pick.
    pick([3]);
    expect(cardOf("multiple").stake).toBe("10");
    pick([4], { isLive: true });
    expect(cardOf("multiple").stake).toBe("");
    setPartnerConfig();
  });

  test("a system's size stays until an outcome comes or goes", () => {
    pick([1, 2, 3, 4, 5]);
    openTab("systemTab");
    betslip.cards.setSystemSize(cardOf("system").id, 3);
    betslip.picks.acceptPrices([selectionOf(1, { price: 3 })]);
    // Three out of five outcomes can be chosen in 10 ways. With four outcomes left, the size is
    // back at 2, which makes 6 bets.
    expect(cardOf("system")).toMatchObject({ minSize: 3, maxSize: 3, betCount: 10 });
    betslip.picks.remove([5]);
    const former = { minSize: 2, maxSize: 2, betCount: 6 };
    expect(cardOf("system")).toMatchObject(former);
    // The player chose this size while there were still five outcomes: it's ignored.
    betslip.cards.setSystemSize(cardOf("system").id, 4);
    expect(cardOf("system")).toMatchObject(former);
  });

  test("a stake goes to all single bets, if there is one that will do", () => {
    pick([1, 2]);
    openTab("singleTab");
    const [first] = betslip.cards.list;
    const duplicate = (amount: string) => {
      betslip.cards.setCardStake(first!.id, amount);
      betslip.cards.duplicateStake(first!.id);
      return betslip.cards.list.map((card) => card.stake);
    };
    expect(duplicate("")).toEqual(["", ""]);
    expect(duplicate("101")).toEqual(["101", ""]);
    // 101 is above the balance of 100, so it stays on the first card. 60 is fine for each card and
    // is copied, but the two add up to 120: no card has a problem, only the slip.
    expect(duplicate("60")).toEqual(["60", "60"]);
    expect(problems()).toEqual([undefined, undefined, "COUPON.NOT_ENOUGH_USER_BALANCE"]);
    expect(toastQueue.toasts.map(({ message }) => message)).toEqual([
      "COUPON.COUPON_INFO.EMPTY_AMOUNT_TO_DUPLICATE",
      "COUPON.COUPON_INFO.INVALID_AMOUNT_TO_DUPLICATE",
    ]);
  });
});

describe("the tab", () => {
  const selected = () => betslip.cards.tabState.selected.tab;

  test("follows what is picked, and else the player", () => {
    expect(selected()).toBe("singleTab");
    pick([1, 2]);
    expect(selected()).toBe("multipleTab");
    openTab("singleTab");
    // New prices don't count as a pick, so the tab that the player opened stays.
    betslip.picks.acceptPrices([selectionOf(1, { price: 3 })]);
    expect(selected()).toBe("singleTab");
    openTab("systemTab");
    pick([3]);
    expect(selected()).toBe("systemTab");
    betslip.clearAll();
    expect(selected()).toBe("singleTab");
  });

  test.each<[what: string, chosen: CouponTab | undefined, then: CouponTab]>([
    ["are a multiple", undefined, "multipleTab"],
    ["stay what the player chose", "complexTab", "complexTab"],
  ])("once it's known that outcomes of one game combine, they %s", (_what, chosen, then) => {
    offerTabs("complex", "single", "multiple");
    for (const eventId of [1, 2]) {
      betslip.toggleSelection({ eventId, gameId: 3, price: 2 });
      expect(selected()).toBe("singleTab");
    }
    // The choice falls between the picks and the answers of the backend. That's the moment at
    // which a late answer could wrongly move the player to another tab.
    if (chosen) openTab(chosen);
    for (const id of [1, 2]) {
      // Both outcomes are in game 3, and each market has its own `express_id`. Until this is
      // known, the slip stays on single bets.
      const market = { [id]: { id, express_id: id, event: { [id]: { id, price: 2 } } } };
      const competition = { 1: { game: { 3: { id: 3, market } } } };
      backend.answer(`${id}`, { subid: `${id}`, data: { sport: { 1: { competition } } } });
    }
    expect(selected()).toBe(then);
  });

  test("is the only one while a placed bet is changed", () => {
    pick([1, 2, 3]);
    openTab("systemTab");
    const cashOutAmount = new Decimal(12);
    betslip.edited.begin({ dudId: 7, cashOutAmount, eventIds: [1, 2] });
    expect(betslip.cards.tabState.items.map(({ tab }) => tab)).toEqual(["multipleTab"]);
    expect(cardOf("multiple")).toMatchObject({ edited: { dudId: 7 }, switchers: [] });
    // The placed bet's cash-out value counts towards the minimum stake, and isn't paid from the balance.
    setCurrentCurrency("EUR");
    setPartnerConfig({ ...defaultPartnerConfig, minDudStakes: { EUR: new Decimal(10) } });
    // The 12 of the placed bet cover the minimum of 10 alone, so even an empty stake will do. With
    // 95 the new stake is 107, more than the balance of 100, but only the 95 have to be paid from
    // it.
    for (const amount of ["", "0.1", "95"]) {
      stake("multiple", amount);
      expect(problems()).toEqual([undefined, undefined]);
    }
    // Now the 12 fall short of the minimum by 1.
    setPartnerConfig({ ...defaultPartnerConfig, minDudStakes: { EUR: new Decimal(13) } });
    stake("multiple", "");
    // A field left empty shows no error.
    expect(cardOf("multiple")?.stakeProblem).toBeUndefined();
  });
});

test("a changed chain stays one bet, even on outcomes that don't combine", () => {
  // Both outcomes belong to game 7, and nothing has said that they combine.
  pick([1, 2], { gameId: 7 });
  betslip.edited.begin({ dudId: 7, cashOutAmount: new Decimal(12), eventIds: [1, 3] }, 4);
  expect(betslip.cards.list.map(({ type }) => type)).toEqual(["chain"]);
  expect(problems()[0]).toBe("COUPON.OUTCOMES_CANNOT_BE_COMBINED");
});

test("the backend takes every bet that the slip offers", async () => {
  offerTabs("complex", "single", "multiple", "system", "chain");
  const world = new World();
  const client = connectClient(world);
  const request = async (command: string, params: JsonObject) => {
    // Not awaited at once: the answer needs the timers to move on, and they only do so in the next
    // line. Waiting for it first would never end.
    const answer = client.request(command, params);
    await vi.advanceTimersByTimeAsync(1);
    return answer;
  };
  await request("request_session", { site_id: 4 });
  await request("login", { username: "demo", password: "demo" });
  // Four outcomes of different games, as many as a Lucky 15 and a Yankee take.
  const games = [...world.sport.games].filter((game) => !game.isLive).slice(0, 4);
  for (const game of games) {
    game.setPrices("P1XP2", 2, 3.4, 4);
    pick([game.market("P1XP2").events[0]!.id], { gameId: game.item.id });
  }
  const answers = new Map<DudType, unknown>();
  for (const item of betslip.cards.tabState.items) {
    betslip.cards.selectTab(item);
    for (const card of betslip.cards.list) {
      // The stake is set on a copy, so the slip itself and its checks of stakes aren't involved.
      const bet = buildCreateDudRequestItem({ ...card, stake: "0.5" }, betslip.context);
      const { data } = await request("create_bets", { bets: [bet] });
      // A later card of the same type overwrites the answer, but the type keeps its place in the
      // map. Without a `result`, the whole data is kept, so that a failure shows what came back.
      answers.set(card.type, (data as JsonObject).result ?? data);
    }
  }
  client.connection.close();
  vi.runOnlyPendingTimers();
  const kinds = "single singleFold chainCollapsed multipleDouble multipleTreble lucky15 yankee";
  const all = `${kinds} multiple system chain`.split(" ");
  // Compares the order too, and fails if a kind of bet is no longer offered.
  expect([...answers]).toEqual(all.map((kind) => [kind, "OK"]));
});

describe("a stake", () => {
  beforeEach(() => {
    setCurrentCurrency("EUR");
    setPartnerConfig({ ...defaultPartnerConfig, minDudStakes: { EUR: new Decimal("0.5") } });
  });

  // The limits hold for different sums: the minimum of 0.5 for each bet, the balance of 100 for
  // all three. 3 × 33.33 = 99.99 still fits, 3 × 33.34 = 100.02 doesn't.
  test.each([
    ["0.4", "COUPON.VALIDATION.MIN_SUB_DUD_ERROR"],
    ["0.5", undefined],
    ["33.33", undefined],
    ["33.34", "COUPON.QUICK_DUD2.NOT_ENOUGH_DIALOG.SUB_TITLE"],
  ])("of %s on each of a system's three bets: %s", (amount, problem) => {
    pick([1, 2, 3]);
    openTab("systemTab");
    stake("system", amount);
    expect(problems()[0]).toBe(problem);
  });

  // A balance of 20 and a sport bonus of 30 allow 30, not 50: they aren't added up. Each way
  // doubles the bet, so 10 already costs 20. With the target balance switcher the bonus doesn't
  // count, and with bonus money only its 5 do.
  test.each<[profile: JsonObject, switchers: readonly string[], max: string, problem: string]>([
    [{ balance: 20, sport_bonus: 30 }, [], "30", "QUICK_DUD2.NOT_ENOUGH_DIALOG.SUB_TITLE"],
    [{ balance: 20 }, ["eachWaySwitcher"], "10", "QUICK_DUD2.NOT_ENOUGH_DIALOG.SUB_TITLE"],
    [
      { balance: 20, sport_bonus: 30 },
      ["targetBalanceSwitcher"],
      "20",
      "QUICK_DUD2.NOT_ENOUGH_DIALOG.SUB_TITLE",
    ],
    [{ balance: 20, bonus_money: 5 }, ["bonusMoneySwitcher"], "5", "NOT_ENOUGH_BONUS_MONEY_ERROR"],
  ])("with %j and %j is %s at most", (profile, switchers, max, problem) => {
    enterBetslip(betslip, { is_bonus_allowed: true, ...profile });
    pick([1], { ewAllowed: true });
    const { id } = cardOf("single");
    for (const kind of switchers) {
      betslip.cards.setSwitcher(id, kind as "eachWaySwitcher", true);
    }
    stake("single", max);
    expect(problems()).toEqual([undefined, undefined]);
    // Added as a `Decimal`, so the stake is exactly one cent too high, without a rounding error.
    stake("single", new Decimal(max).plus("0.01").toFixed());
    expect(problems()[0]).toBe(`COUPON.${problem}`);
  });

  test("goes with the free bet or bonus money that was to pay for it", () => {
    enterBetslip(betslip, { balance: 100, bonus_money: 20 });
    pick([1, 2]);
    openTab("singleTab");
    const { cards } = betslip;
    const [free, bonus] = cards.list.map(({ id }) => id) as [string, string];
    const freeBet: BonusItem = {
      switcher: "freeDudSwitcher",
      id: 7,
      expirationDate: 0,
      dudTypes: [],
      amount: new Decimal(10),
      maxPayout: new Decimal(0),
    };
    cards.offerBonuses(free, [freeBet]);
    cards.setCardStake(free, "50");
    cards.chooseBonus(free, freeBet);
    cards.setSwitcher(bonus, "bonusMoneySwitcher", true);
    cards.setCardStake(bonus, "20");
    cards.duplicateStake(bonus);
    // Without the free bet the field is empty. Neither the 50 entered before nor the 20 of the
    // other card may turn up, since the player would then pay for it from the balance.
    cards.setSwitcher(free, "freeDudSwitcher", false);
    expect(cards.list.map((card) => card.stake)).toEqual(["", "20"]);
    // The same player without bonus money. The balance would cover the 20, but they weren't meant
    // to come from it.
    enterBetslip(betslip, { balance: 100 });
    expect(cards.list.map((card) => card.stake)).toEqual(["", ""]);
  });
});
