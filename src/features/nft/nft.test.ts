/*
 * Tests the exchange of reward points for NFTs and for money, from the reading of answers up to
 * whole orders. Most tests drive a real NftRewardsWithdrawController over a FakeBackend: the
 * controller sends commands, the test answers them by rid in the order it wants, and then looks at
 * the shops, the payout or the next commands. The order of answers is often the very point, as
 * points may arrive before or after the order that spends them. Site config, user id, alerts and
 * the confirmation are shared by all tests and set back around each one.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { formatExactly } from "@/core/formats/formatExactly";
import { navigationValues } from "@/core/navigation/navigationValues";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { takeErrors } from "~tests/reportedErrors";
import { watchPages } from "~tests/watchPages";
import { Random } from "../../../sandbox/Random";
import type { World } from "../../../sandbox/World";
import { readClientReward } from "./ClientReward";
import { readNftCollections } from "./NftPartnerCollection";
import { NftRewardsWithdrawController } from "./NftRewardsWithdrawController";
import type { NftShop } from "./NftShop";
import { nftSourceAt } from "./nftSources";
import { readPayoutOptions } from "./PayoutFieldOption";

/**
 * Just the names in tabs count: each becomes an enabled switch whatever its value, so { local: 1 }
 * turns on "local" alone. The site's own partner is 4.
 */
const setSite = (tabs: JsonObject) => {
  const switches = Object.fromEntries(Object.keys(tabs).map((name) => [name, { enabled: true }]));
  setSiteConfigJson({
    partner: { id: 4 },
    features: { bonuses: { nft_vimbo: { enabled: true, tabs: switches } } },
  });
};

const openRequests = vi.fn();
/**
 * open() gives the controller a closure that looks this variable up at each call, so a test may
 * replace it even after the controller is built. By default the action runs at once, as if
 * confirmed.
 */
let confirm = (action: () => void) => action();

/**
 * The controller is started here, but each test has to dispose of it.
 */
function open(backend: Backend) {
  const player = new FakePlayer();
  player.load();
  const nft = new NftRewardsWithdrawController(
    backend,
    player,
    { runWithActionConfirmation: (action) => confirm(action) },
    { openRequests },
  );
  nft.start();
  return { nft, player };
}

/**
 * Takes the newest alert, closes it and then runs the action with this label. It throws if there
 * is no alert or no such label, so a press also proves that the alert was shown.
 */
const press = (label: string) => {
  const alert = alertQueue.alerts.at(-1)!;
  alertQueue.close(alert);
  alert.actions.find((action) => action.label === label)!.onPressed?.();
};

const yes = "NFT_REWARDS.BYU_NFT.YES";

beforeEach(() => {
  setSite({ local: 1, global: 1 });
  setCurrentUserId("1001");
  openRequests.mockReset();
  confirm = (action) => action();
});

afterEach(() => alertQueue.reset());

test("records are read as partners write them", () => {
  // Three records go in, two come out and one error is reported: a record that can't be read must
  // not cost the rest of the list.
  const Data = [{ collectionId: 1, price: "12.5", name: "A" }, { price: "many" }, { name: [] }];
  const found = readNftCollections({ data: { details: { Data } } });
  expect(takeErrors()).toHaveLength(1);
  expect(found.map(({ price }) => formatExactly(price))).toEqual(["12.5", "0.0"]);
  expect(readNftCollections({ data: { details: {} } })).toEqual([]);
  expect(formatExactly(readClientReward({ data: { details: [{ Amount: 120 }] } }).amount)).toBe(
    "120.0",
  );
  // A player without any reward gets one with id 0 instead of a failure.
  expect(readClientReward({ data: { details: [] } })).toMatchObject({ id: 0 });
  const card = { value: 1, label: "Card" };
  expect(readPayoutOptions({ data: { details: { fields: [[{ options: [card] }]] } } })).toEqual([
    card,
  ]);
  expect(readPayoutOptions({ data: { details: { fields: [] } } })).toEqual([]);
});

test("each tab asks its own partner, and a site without a choice the only one", () => {
  // Watching for a moment is enough, as watch() sends its requests at once. The commands name the
  // partner in different parameters, hence the fallback to nft_partner_id.
  const asked = (tabs: JsonObject, tab: number, isMerovane = false) => {
    setSite(tabs);
    const backend = new FakeBackend();
    const { nft } = open(backend);
    const dispose = nft.shops[isMerovane ? "merovane" : nftSourceAt(tab)].watch();
    dispose();
    nft.dispose();
    return backend
      .takeSent()
      .map(({ command, params }) => [command, params?.partner_id ?? params?.nft_partner_id]);
  };
  const from = (partner: number) => [
    ["vimbo_get_partner_collections", partner],
    ["get_client_rewards", partner],
  ];
  expect(asked({ local: 1, global: 1 }, 0)).toEqual(from(4));
  expect(asked({ local: 1, global: 1 }, 1)).toEqual(from(900));
  // With a single switch on, the tab's index no longer counts: index 0 still asks partner 900
  // here, and index 1 asks partner 4 on the next line.
  expect(asked({ global: 1 }, 0)).toEqual(from(900));
  expect(asked({ local: 1 }, 1)).toEqual(from(4));
  // The merovane shop asks for its collections only, not for the points, and keeps to the site's
  // own partner although "global" is on.
  expect(asked({ global: 1 }, 1, true)).toEqual([["merovane_get_partner_collections", 4]]);
});

test("what is bought without a look at the points is taken off those that are known", () => {
  const backend = new FakeBackend();
  const { nft } = open(backend);
  // Both shops belong to partner 4 and share its points, so the 150 that local loads are also what
  // merovane can spend.
  const { local, merovane } = nft.shops;
  const dispose = local.watch();
  backend.answer("GET_CLIENT_REWARDS", { details: [{ Amount: 150 }] });
  dispose();
  merovane.watch();
  const Data = [
    { collectionId: 31, price: 150 },
    { collectionId: 32, price: 150.5 },
  ];
  // Both collection commands carry the same rid. Local's was sent first, so merovane's is the one
  // answered with the suffix _2.
  backend.answer("VIMBO_GET_PARTNER_COLLECTIONS_2", { details: { Data } });
  const [house, castle] = merovane.collections.value;
  // The limit is inclusive: 150 points buy the NFT for 150, but not the one for 150.5.
  expect([house, castle].map((one) => merovane.isAffordable(one!))).toEqual([true, false]);
  backend.takeSent();
  merovane.buyNft(house!);
  backend.answer("BUY_NFT");
  expect(backend.takeSent()).toMatchObject([{ params: { nft_partner_id: 4, collection_id: 31 } }]);
  // The order was the only command sent, so no new points are on their way: the 0 is 150 - 150,
  // subtracted by the client itself.
  expect(merovane.rewards.value?.amount.toNumber()).toBe(0);
  nft.dispose();
});

test("spent points are subtracted even if the points fail to reload", async () => {
  const backend = new FakeBackend();
  const { nft } = open(backend);
  const { local } = nft.shops;
  const dispose = local.watch();
  backend.answer("GET_CLIENT_REWARDS", { details: [{ Amount: 150 }] });
  const Data = [{ collectionId: 1, price: 100 }];
  backend.answer("VIMBO_GET_PARTNER_COLLECTIONS", { details: { Data } });
  local.buyNft(local.collections.value[0]!);
  backend.answer("BUY_NFT");
  // The promise settles before the order is answered, so awaiting it here doesn't block the answer
  // on the next line.
  await nft.payout.withdraw(4417, new Decimal(20), () => {});
  backend.answer("MAKE_WITHDRAWAL");
  // 150 - 100 for the NFT - 20 paid out = 30. GET_CLIENT_REWARDS gets no second answer in this
  // test, so both sums must have come off locally.
  expect(local.rewards.value?.amount.toNumber()).toBe(30);
  dispose();
  nft.dispose();
});

test("nothing is subtracted twice when the points were reloaded before the order's answer", () => {
  const backend = new FakeBackend();
  const { nft } = open(backend);
  const { merovane, local } = nft.shops;
  const answerPoints = (Amount: number) =>
    backend.answer("GET_CLIENT_REWARDS", { details: [{ Amount }] });
  const left = () => local.rewards.value?.amount.toNumber();
  const dispose = local.watch();
  answerPoints(150);
  // Loads the collections without watching the shop, as only a card to buy is needed.
  merovane.collections.load();
  const Data = [{ collectionId: 31, price: 100 }];
  backend.answer("VIMBO_GET_PARTNER_COLLECTIONS_2", { details: { Data } });
  const buy = () => merovane.buyNft(merovane.collections.value[0]!);

  // The points are asked for after the order, so the 50 already include it (150 - 100). The
  // order's own answer comes last and must not take off another 100, which would leave -50.
  buy();
  local.rewards.load();
  answerPoints(50);
  dispose();
  backend.answer("BUY_NFT");
  expect(left()).toBe(50);

  // Points that were requested before the order don't include it.
  local.rewards.load();
  buy();
  // These 150 date from before the purchase. Now the order's answer does have to take 100 off, and
  // 50 are left again.
  answerPoints(150);
  backend.answer("BUY_NFT");
  expect(left()).toBe(50);
  nft.dispose();
});

test("1,000 changes of the tab: no card of another partner is bought, no points of another are shown", () => {
  const backend = new FakeBackend();
  const { nft } = open(backend);
  // A fixed seed, so that a failing run can be repeated with the same changes and answers.
  const random = new Random(30);
  // The ids double as test data: a card costs as many points as its partner's id, and the points
  // start at a million times the id. So each price and each sum tells whose it is.
  const partners = { local: 4, global: 900 };
  // Requests that were sent but not answered yet. They stay here across changes of the tab, so
  // answers also arrive for a shop that was left long ago.
  const waiting: { rid: string; partner: number; isPoints: boolean }[] = [];
  let bought = 0;
  // Stops the watch of the shop that was last looked at. Before the first round there is none.
  let leave = () => {};

  const look = () => {
    const source = nftSourceAt(navigationValues.read("nftRewardsIndex").index ?? 0);
    return { shop: nft.shops[source], partner: partners[source as keyof typeof partners] };
  };
  // Sorts what was sent: an order is checked against the expected partner and answered at once,
  // everything else waits. Without an argument no order may turn up, since its partner would be
  // compared with undefined and fail.
  const collect = (expected?: number) => {
    for (const { command, params, rid = "" } of backend.takeSent()) {
      if (command === "buy_nft") {
        expect(params?.nft_partner_id).toBe(expected);
        expect(params?.amount).toBe(expected);
        bought += 1;
        backend.answer(rid);
      } else {
        const partner = Number(params?.partner_id ?? params?.nft_partner_id);
        waiting.push({ rid, partner, isPoints: command === "get_client_rewards" });
      }
    }
  };
  const answerOne = () => {
    // Picks any waiting request, not the oldest, so answers overtake each other. With an empty
    // list the index is 0 and nothing is removed, which the next line catches.
    const [one] = waiting.splice(Math.floor(random.next() * waiting.length), 1);
    if (!one) return;
    const details = one.isPoints
      ? [{ Amount: one.partner * 1e6 }]
      : { Data: [{ collectionId: 1, price: one.partner }] };
    backend.answer(one.rid, { details });
  };
  const check = ({ shop, partner }: { shop: NftShop; partner: number }) => {
    // Partner 900 starts with 900,000,000 points, and each card takes off 900. Even 500 purchases
    // make that 899,550,000, and 899.55 still rounds to 900.
    const points = shop.rewards.value?.amount.toNumber();
    // The points start as a multiple of the partner's id. Rounding ignores those already spent.
    if (points !== undefined) expect(Math.round(points / 1e6)).toBe(partner);
    for (const { price } of shop.collections.value) expect(price.toNumber()).toBe(partner);
  };

  for (let change = 0; change < 1000; change += 1) {
    // Shop and partner are remembered from before the change. The card is asked for in this shop,
    // the tab may then change, and "yes" is pressed only afterwards. The order must still go to
    // this partner, which is why collect() gets it below, while check() looks at the new tab.
    const { shop, partner } = look();
    const [card] = shop.collections.value;
    const buys = card && random.next() < 0.4;
    if (buys) shop.askToBuy(card);
    leave();
    // May pick the same tab again, so that leaving and returning to one shop is covered too.
    navigationValues.setValue("nftRewardsIndex", { index: random.pick([0, 1]) });
    leave = look().shop.watch();
    collect();
    if (random.next() < 0.7) answerOne();
    // The confirmation may still be open after a change of tabs.
    if (buys) press(yes);
    collect(partner);
    check(look());
    if (random.next() < 0.5) answerOne();
    check(look());
  }
  // Keeps the test from passing without purchases: a card is asked for in about 40% of the rounds
  // that have one to show.
  expect(bought).toBeGreaterThan(100);
  nft.dispose();
});

test("the payout's page opens once the cards are known, and only for who still waits", async () => {
  const pages = watchPages();
  const backend = new FakeBackend();
  const { nft } = open(backend);
  const { payout } = nft;
  const fields = [[{ options: [{ value: 1, label: "Card" }] }]];
  // Stopped before the answer comes: the late answer must neither open the page nor fill in the
  // options.
  payout.requestPayoutOptions();
  payout.stopOpening();
  backend.answer("GET_SAVED_WALLET_FIELDS_NFT", { details: { fields } });
  expect([pages.opened, payout.options.value]).toEqual([[], []]);

  payout.requestPayoutOptions();
  backend.answer("GET_SAVED_WALLET_FIELDS_NFT", { details: { fields } });
  expect(pages.opened).toMatchObject([{ name: "NftWithdrawalPage" }]);
  backend.takeSent();
  // The cards that opened the page are used as they are, so showing it sends no second request.
  const dispose = payout.show();
  expect([backend.takeSent(), payout.options.value.length]).toEqual([[], 1]);
  // A card that was removed meanwhile gets no money.
  payout.options.load();
  backend.answer("GET_SAVED_WALLET_FIELDS_NFT", { details: { fields: [] } });
  expect(payout.options.value).toEqual([]);
  dispose();
  // Opened from the withdrawals, the page has to load the cards itself.
  backend.takeSent();
  // The second pair of brackets calls the cleanup that show() has returned. The request went out
  // before that.
  payout.show()();
  expect(backend.takeSent()).toHaveLength(1);
  backend.answer("GET_SAVED_WALLET_FIELDS_NFT");

  // A refusal shows an alert instead of the page, and its button leads to the deposit.
  payout.requestPayoutOptions();
  backend.refuse("GET_SAVED_WALLET_FIELDS_NFT");
  press("CHAT.COMMON.ERROR.DEPOSIT.BUTTON.CONFIRM");
  expect(pages.opened.at(-1)?.name).toBe("DepositPage");
  nft.dispose();
});

test.each([
  ["12", "12"],
  ["12.5", "12.50"],
])("%s points are ordered as %s, once the player's face is known", async (typed, sent) => {
  const backend = new FakeBackend();
  const { nft } = open(backend);
  let goOn = () => {};
  // Holds the action back as an unfinished check would, until goOn() lets it run.
  confirm = (action) => {
    goOn = action;
  };
  const onDone = vi.fn();
  const tap = () => nft.payout.withdraw(4417, new Decimal(typed), onDone);
  // Two taps before the confirmation: nothing may be sent yet, but the payout has to count as
  // busy.
  await Promise.all([tap(), tap()]);
  expect([backend.takeSent(), nft.payout.isBusy]).toEqual([[], true]);
  goOn();
  backend.answer("MAKE_WITHDRAWAL");
  // The list must match in length, so this also proves that two taps gave one order, followed by
  // one reload of the points.
  expect(backend.takeSent()).toMatchObject([
    { params: { amount: sent, payee: { cardId: 4417, forProduct: "casino" }, service: 17935 } },
    { command: "get_client_rewards" },
  ]);
  expect(onDone).toHaveBeenCalledOnce();
  nft.dispose();
});

test("without the personal number that the site wants, points stay, and the player is told", async () => {
  setSiteConfigJson({ payments: { client_id_required: true } });
  const backend = new FakeBackend();
  const { nft } = open(backend);
  // Not awaited yet: the promise waits for the player's choice in the alert, so an await before
  // press() would never end.
  const payOut = nft.payout.withdraw(4417, new Decimal(20), () => {});
  press("DEPOSIT.PERSONAL_ID_CHECK.CANCEL_BUTTON");
  await payOut;
  // Cancelling has to release isBusy, or the player could not try again.
  expect([backend.takeSent(), nft.payout.isBusy]).toEqual([[], false]);
  nft.dispose();
});

/**
 * Asks the sandbox world itself over a connection of its own. The result is what the backend
 * really holds, whatever the tested client believes or has lost on the way.
 */
const pointsOf = (world: World, partner: number) => {
  const connection = Object.assign(world.connect(), { player: world.players.get("demo")! });
  const answer = world.commands.get("get_client_rewards")!({ nft_partner_id: partner }, connection);
  connection.close();
  return readClientReward({ data: answer as JsonObject }).amount.toNumber();
};

const isThanked = () =>
  toastQueue.toasts.some(({ message }) => message === "NFT_REWARDS.TOAST_SUCCESS_TEXT");

test("whatever goes wrong, an NFT is bought once", async () => {
  await faultTest({
    command: "buy_nft",
    async start(backend) {
      const { nft } = open(backend);
      const shop = nft.shops.global;
      shop.watch();
      // Lets the sandbox answer the requests of watch(), as the first card is needed for the tap.
      await vi.advanceTimersByTimeAsync(10);
      const [first] = shop.collections.value;
      let isToldDone = false;
      return {
        tap: () => shop.buyNft(first!),
        // Remembers the thanks once seen, since the toast may be gone from the queue by a later
        // call.
        isToldDone: () => (isToldDone ||= isThanked()),
        dispose: () => nft.dispose(),
      };
    },
    // Each NFT takes 25 of 80 points: 55 left mean (80 - 55) / 25 = 1 purchase, and 30 left would
    // mean 2.
    countDone: (world) => (80 - pointsOf(world, 900)) / 25,
  });
});

test("whatever goes wrong, points are paid out once", async () => {
  await faultTest({
    command: "withdraw_v2",
    start(backend, world) {
      // Done before the controller is opened, so that the world has cards to pay to.
      world.players.get("demo")!.settings.change({ has_payout_cards: true });
      const { nft } = open(backend);
      let isToldDone = false;
      return {
        tap: () =>
          nft.payout.withdraw(4417, new Decimal(50), () => {
            isToldDone = true;
          }),
        isToldDone: () => isToldDone,
        dispose: () => nft.dispose(),
      };
    },
    // One payout leaves 100 of 150 points, and (150 - 100) / 50 = 1. A second one would leave 50
    // and give 2.
    countDone: (world) => (150 - pointsOf(world, 4)) / 50,
  });
});
