/*
 * Checks how cards of the slip turn into the bets of "create_bets", by running `buildCreateBets`
 * on cards made from small defaults and comparing just the fields that a case is about. The table
 * sends one card at a time; the last test sends three together, because the sport bonus is used up
 * from card to card. The cases share a context with a sport bonus of 10, and the stakes are chosen
 * around that limit.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { selectionOf } from "~tests/selectionOf";
import { emptyContext } from "../BetslipContext";
import type { FreeDudItemModel } from "../cards/bonusItems";
import { createCard, type DudCard } from "../cards/DudCard";
import type { CouponSwitcher, SwitcherParameterModel } from "../cards/switchers";
import { buildCreateBets } from "./createBets";

const ten = new Decimal(10);
const context = { ...emptyContext, oddsMode: 1, sportBonus: ten };
const two = [selectionOf(1, { name: "W1" }), selectionOf(2, { price: 3 })];

/**
 * Without an item there is no `child`, so the switch is merely on; with one, the item is both the
 * sole choice and the selected one.
 */
const on = (
  parameterType: CouponSwitcher,
  selectedItem?: FreeDudItemModel,
): SwitcherParameterModel => ({
  parameterType,
  visible: true,
  enabled: true,
  ...(selectedItem && { child: { selections: [selectedItem], selectedItem } }),
});

const freeBet: FreeDudItemModel = {
  switcher: "freeDudSwitcher",
  id: 77,
  amount: new Decimal(8),
  maxPayout: new Decimal(0),
  expirationDate: 0,
  dudTypes: [],
};

const card = (more: Partial<DudCard> = {}): DudCard => ({
  ...createCard("single", [selectionOf(1)]),
  stake: "5",
  ...more,
});

test.each<[what: string, card: DudCard, bet: object]>([
  ["bonus money pays as long as there is enough", card(), { Amount: 5, IsBonusMoney: true }],
  [
    "each way costs twice what is sent",
    card({ stake: "5.01", switchers: [on("eachWaySwitcher")] }),
    { Amount: 5.01, EachWay: true, IsBonusMoney: false },
  ],
  [
    "a system has a size, and one stake for each combination",
    card({ ...createCard("system", two), minSize: 2, betCount: 3, stake: "1" }),
    { Type: 3, SystemMinCount: 2, Amount: 3 },
  ],
  [
    "a free bet stakes its own amount",
    card({ switchers: [on("targetBalanceSwitcher"), on("freeDudSwitcher", freeBet)] }),
    { ClientBonusId: 77, Amount: 8, IsBonusMoney: false },
  ],
  [
    "the player asks for a price",
    card({ switchers: [on("counterOfferSwitcher")], counterOffers: new Map([[1, "2.15"]]) }),
    { AcceptTypeId: 3, Events: [{ SelectionId: 1, Coeficient: 2.15 }] },
  ],
  ["the bookmaker decides on the price", card({ isSuperDud: true }), { AcceptTypeId: -1 }],
  [
    "a bet that is changed is staked anew, with what is added",
    card({ stake: "3", edited: { dudId: 9, cashOutAmount: new Decimal(12), eventIds: [] } }),
    { Amount: 12, AdditionalAmount: 3, OldDudId: 9 },
  ],
  [
    "bonus money is enough for a bet that nothing is added to",
    card({ stake: "", edited: { dudId: 9, cashOutAmount: new Decimal(12), eventIds: [] } }),
    { Amount: 12, AdditionalAmount: 0, IsBonusMoney: true },
  ],
  [
    "outcomes that the bet builder has combined go out at their common price",
    card({ ...createCard("multiple", two), stake: "5", matchOdds: new Map([[1, ten]]) }),
    {
      Source: 102,
      Type: 2,
      AcceptTypeId: 2,
      Events: [
        { SelectionId: 1, Coeficient: 10, DudBuilderMatchId: 1, SelectionName: "W1" },
        { SelectionId: 2, Coeficient: 3 },
      ],
    },
  ],
])("%s", (_what, card, bet) => {
  // Fields that a case doesn't list are ignored, but arrays must match in length: one bet for the
  // card, and no extra events.
  expect(buildCreateBets([card], context)).toMatchObject([bet]);
});

test("what bonus money has paid for one bet isn't there for the next", () => {
  // 7 fits into the bonus of 10 and leaves 3, too little for 4 or for the default stake of 5,
  // though each would fit into the full 10.
  const bets = buildCreateBets([card({ stake: "7" }), card({ stake: "4" }), card()], context);
  expect(bets.map(({ IsBonusMoney }) => IsBonusMoney)).toEqual([true, false, false]);
});
