import { Decimal } from "decimal.js";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { compare } from "../../../../scripts/bench/compare";
import { emptyContext } from "../BetslipContext";
import type { BetslipController } from "../BetslipController";
import { type BetslipSelection, createSelection } from "../BetslipSelection";
import { BetslipCards } from "./BetslipCards";
import { combinationReturns } from "./combinationReturns";

// Measures a slip with 20 outcomes of different games, on a tab with all kinds of bets.

let lastByte = 0;
const fillBytes = (bytes: Uint8Array) => bytes.map(() => ++lastByte % 256);
// Assigned only where the runtime has no `crypto` of its own.
globalThis.crypto ??= { getRandomValues: fillBytes } as unknown as Crypto;

const count = 20;
const on = { enabled: true };
setSiteConfigJson({ betting_options: { coupon_tabs: { complex_tab: on, single_tab: on } } });

let selections: readonly BetslipSelection[] = Array.from({ length: count }, (_, index) => ({
  ...createSelection({ eventId: index + 1, gameId: index + 1, price: 1.5 + index / 10 }),
  pickId: index + 1,
  isLoaded: true,
}));

const listeners: (() => void)[] = [];
const neverChanges = { addListener: () => () => {} };
const cards = new BetslipCards({
  context: { ...emptyContext, isLoggedIn: true, balance: new Decimal(100) },
  // A getter, since `movePrices` assigns a new array each time. A plain property would keep
  // showing the cards the first one.
  get selections() {
    return selections;
  },
  picks: { addListener: (listener: () => void) => listeners.push(listener) },
  builder: { ...neverChanges, matches: new Map() },
  edited: neverChanges,
  ...neverChanges,
} as unknown as BetslipController);
cards.start();

let step = 0;
/**
 * The outcomes that move shift by one with each call: with `moving` 1, step 1 moves index 19 and
 * step 2 index 18. The others stay the same objects. Prices run from 1.50 to 2.49, and an
 * outcome's next price always differs from its last.
 */
function movePrices(moving: number) {
  step += 1;
  selections = selections.map((selection, index) =>
    (index + step) % count < moving
      ? { ...selection, newPrice: new Decimal(150 + (step % 100)).div(100) }
      : selection,
  );
  for (const listener of listeners) listener();
}

function selectTab(name: string) {
  const tab = cards.tabState.items.find((item) => item.tab === name);
  if (tab) cards.selectTab(tab);
}

selectTab("complexTab");
compare(
  `One price moves in ${cards.list.length} cards, to all ${count}`,
  () => movePrices(1),
  () => movePrices(count),
);
selectTab("singleTab");
compare(
  `One price moves in ${cards.list.length} cards, to all ${count}`,
  () => movePrices(1),
  () => movePrices(count),
);

/** The naive way for comparison: multiplies each combination, in imprecise numbers. */
function listAll(prices: readonly number[]): number {
  let sum = 0;
  // Each number is a set of outcomes, one bit for each. It starts at 1 to leave out the empty set.
  // Prices 2 and 3 give 2 + 3 + 6 = 11.
  for (let chosen = 1; chosen < 2 ** prices.length; chosen += 1) {
    let product = 1;
    for (let index = 0; index < prices.length; index += 1) {
      if ((chosen >> index) & 1) product *= prices[index]!;
    }
    sum += product;
  }
  return sum;
}

const [card] = cards.list;
compare(
  `What all combinations of ${count} outcomes pay, to listing them`,
  () => {
    const system = { ...card!, selections: [...selections], minSize: 1, maxSize: count };
    return combinationReturns(system);
  },
  () => listAll(selections.map(({ newPrice }) => newPrice!.toNumber())),
);
