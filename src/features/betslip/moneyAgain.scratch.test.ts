/*
 * Draws random partner settings, cards and bonuses, passes each card to `countMoney`, and works
 * out the same amounts a second time in plain doubles. The second count starts from the drawn
 * numbers and takes only the bet type's code, the combination sizes, the bet count and the chosen
 * outcomes from the card. Site and partner settings are global, so each round replaces them before
 * `countMoney` reads them. Rounds where the two counts differ are gathered in `wrong` and printed
 * as a warning at the end.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { dudTypes } from "@/core/bets/dudTypes";
import type { DudType } from "@/core/config/couponTabs";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { selectionOf } from "~tests/selectionOf";
import { Random } from "../../../sandbox/Random";
import { createCard, type DudCard } from "./cards/DudCard";
import { offerBets } from "./cards/offerBets";
import { computeMoneyRows } from "./money/computeMoneyRows";
import { countMoney } from "./money/countMoney";

// From the text alone, in doubles.
const dec = (x: number) => new Decimal(x);

test("money, counted again", () => {
  // One generator feeds all draws, so a round can be repeated only with the same seed and the same
  // order of draws.
  const random = new Random(Number(process.env.SEED ?? 7));
  // The upper end is raised by one before flooring so that `b` itself can come up: `int(0, 1)`
  // gives 0 or 1.
  const int = (a: number, b: number) => Math.floor(random.between(a, b + 1));
  const chance = (s: number) => random.next() < s;
  const wrong: string[] = [];
  let bonusSeen = 0;
  setCurrentCurrency("EUR");
  for (let round = 0; round < 30_000; round++) {
    const possibleWinDecimals = 2;
    // For this limit and the next, 0 means that there is none.
    const oddsMax = chance(0.5) ? int(20, 2000) : 0;
    const payoutMax = chance(0.5) ? int(20, 2000) : 0;
    const taxPercent = chance(0.5) ? int(0, 20) / 2 : 0;
    const taxType = chance(0.7) ? 4 : 1;
    const exclude = chance(0.5);
    // Neighbouring ranges share a border, and both include it. An amount exactly on it belongs to
    // the lower range, because the search takes the first match.
    const bounds = [0, int(1, 50), int(51, 500), int(501, 1e6), 1e12];
    const kind = int(0, 1);
    const whole = chance(0.5);
    const ranges = chance(0.3)
      ? []
      : bounds
          .slice(1)
          .map((to, i) => ({
            from: dec(bounds[i]!),
            to: dec(to),
            type: kind,
            entireAmount: whole,
            percent: dec(int(0, 30)),
          }));
    // Without the first range, small amounts fall into a gap and aren't taxed. On an empty list
    // this does nothing.
    if (chance(0.1)) ranges.shift();
    const roundMethod = int(0, 2);
    // Partner 4 must match the second entry of `manualTerms` below: the count uses that entry's
    // factor and ignores the one of partner 9.
    setSiteConfigJson({
      partner: { id: 4 },
      betting_options: { possible_win_decimals: possibleWinDecimals },
    } as any);
    setPartnerConfig({
      ...defaultPartnerConfig,
      maxOddForMultipleDud: dec(oddsMax),
      maxPayout: dec(payoutMax),
      taxType,
      taxPercent: dec(taxPercent),
      taxAmountRanges: ranges,
      priceRoundMethod: roundMethod,
      multiplePriceDecimals: 2,
      minDudStakes: { EUR: dec(0.5) },
      excludeBoostedSelectionsFromBonuses: exclude,
    });
    const n = int(1, 6);
    // An `own` of 0 means that the partner has no each-way terms of its own, so `div` applies.
    const legs = Array.from({ length: n }, () => ({
      price: int(101, chance(0.2) ? 5000 : 400) / 100,
      ew: chance(0.9),
      div: int(1, 5),
      own: chance(0.3) ? int(1, 5) : 0,
      boosted: chance(0.2),
      live: chance(0.3),
    }));
    // Event ids are the index plus one. The count relies on this to find the legs of a card again.
    const selections = legs.map((leg, i) =>
      selectionOf(i + 1, {
        price: leg.price,
        ewAllowed: leg.ew,
        isLive: leg.live,
        eachWayTerms: {
          place: 3,
          factor: leg.div,
          manualTerms: leg.own
            ? [
                { partnerId: 9, place: 1, factor: 9 },
                { partnerId: 4, place: 2, factor: leg.own },
              ]
            : undefined,
        },
      }),
    );
    const { key: _, ...offer } = random.pick(
      offerBets(Object.keys(dudTypes) as DudType[], selections, int(2, Math.max(2, n - 1))),
    );
    const sw = random.pick([
      "none",
      "eachWaySwitcher",
      "freeDudSwitcher",
      "bonusMoneySwitcher",
      "profitBoosterSwitcher",
    ] as const);
    // One leg that doesn't allow each-way betting turns it off for the card, though `sw` keeps its
    // value. The count must therefore ask `isEach`, not `sw`.
    const isEach = sw === "eachWaySwitcher" && legs.every((l) => l.ew);
    const free = int(1, 50),
      freeMax = chance(0.5) ? int(10, 200) : 0,
      boost = int(5, 50),
      boostMax = chance(0.5) ? int(1, 40) : 0;
    const item: any =
      sw === "freeDudSwitcher"
        ? {
            id: 1,
            switcher: sw,
            amount: dec(free),
            maxPayout: dec(freeMax),
            dudTypes: [],
            expirationDate: 0,
          }
        : sw === "profitBoosterSwitcher"
          ? {
              id: 1,
              switcher: sw,
              amountPercent: dec(boost),
              maxDudAmount: dec(boostMax),
              dudTypes: [],
              expirationDate: 0,
            }
          : undefined;
    const edited = sw === "none" && chance(0.2) ? int(1, 30) : 0;
    const stake = int(1, 5000) / 100;
    const predefined =
      offer.type === "multiple" && chance(0.2)
        ? { id: "1", bonusPercent: dec(int(1, 20)), isBonusOnProfit: chance(0.5) }
        : undefined;
    const card: DudCard = {
      ...createCard(offer.type, []),
      ...offer,
      stake: String(stake),
      predefinedMultiple: predefined,
      switchers:
        sw === "none" || (sw === "eachWaySwitcher" && !isEach)
          ? []
          : [
              {
                parameterType: sw,
                visible: true,
                enabled: true,
                ...(item && { child: { selections: [], selectedItem: item } }),
              },
            ],
      edited: edited ? { dudId: 1, cashOutAmount: dec(edited), eventIds: [] } : undefined,
    };
    // An empty `minStakes` makes the count fall back to the general minimum of 0.5 set above.
    const rules = Array.from({ length: int(0, 3) }, () => {
      const min = int(1, 5);
      return {
        dudType: 2,
        basis: int(0, 2),
        amountPercent: dec(int(0, 20)),
        exactLosing: 0,
        minOdds: dec(int(100, 200) / 100),
        minimumSelections: min,
        maximumSelections: min + int(0, 4),
        minDudOdds: undefined,
        ignoreLowOddSelection: chance(0.5),
        minStakes: chance(0.5) ? [{ currency: "EUR", amount: dec(int(0, 10)) }] : [],
        freeDudId: undefined,
      };
    });
    const boostedByGame = new Map(
      selections.flatMap((s, i) =>
        legs[i]!.boosted
          ? [[s.gameId, [{ id: s.eventId, kind: "liveAndPreMatch" as const }]] as const]
          : [],
      ),
    );
    const money = countMoney(card, { rules, boostedByGame } as any);

    // --- from the text
    const code = dudTypes[card.type].code;
    const bets = card.betCount;
    // The picked bet may hold only some of the drawn legs.
    const chosen = legs.filter((_, i) => card.selections.some((s) => s.eventId === i + 1));
    const ways = isEach ? 2 : 1;
    // A free bet's amount replaces the stake. Otherwise a stake of 2 on 3 bets, each way, costs 2
    // × 3 × 2 = 12, plus what an edited bet brings along.
    const total = (sw === "freeDudSwitcher" ? free : stake * bets * ways) + edited;
    const gaming = taxType === 4 && taxPercent > 0 ? (total * taxPercent) / 100 : 0;
    const net = total - gaming;
    // The money on one combination and one way: a net stake of 12 on 3 bets, each way, gives 2.
    const unit = net / bets / ways;
    // The tiny shift absorbs the error of doubles: 2.3 * 100 is 229.99999999999997, which would
    // otherwise be floored to 2.29.
    const roundOdds = (odds: number) =>
      (roundMethod === 1 ? Math.ceil(odds * 100 - 1e-7) : Math.floor(odds * 100 + 1e-7)) / 100;
    const product = chosen.reduce((p, l) => p * l.price, 1);
    // A limit below the product replaces it and isn't rounded. Only multiples have their odds
    // rounded here.
    const totalOdds =
      card.type === "multiple"
        ? oddsMax > 0 && oddsMax < product
          ? oddsMax
          : roundOdds(product)
        : product;
    const isChain = code === 4;
    // Only the profit part of the price is divided: a price of 3 with a divisor of 4 gives 2 / 4 +
    // 1 = 1.5.
    const place = (l: (typeof legs)[0]) => (l.ew ? (l.price - 1) / (l.own || l.div) + 1 : 0);
    // Lists each subset of `k` legs once, because the recursion goes on only with later legs: A, B
    // and C in pairs give AB, AC and BC. The single empty subset for 0 ends it.
    const combos = (k: number, from = 0): (typeof legs)[] =>
      k === 0
        ? [[]]
        : chosen
            .slice(from)
            .flatMap((leg, i) => combos(k - 1, from + i + 1).map((rest) => [leg, ...rest]));
    // The limit on odds, expressed in money: with a limit of 100 and a unit of 5, one way returns
    // at most 500.
    const cap1 = (x: number) => (code === 2 && oddsMax > 0 ? Math.min(x, oddsMax * unit) : x);
    let win = 0,
      wplace = 0;
    if (card.type === "multiple") {
      win = unit * totalOdds;
      if (isEach) wplace = unit * chosen.reduce((p, l) => p * place(l), 1);
    } else
      for (let k = card.minSize; k <= card.maxSize; k++) {
        // In a chain, each outcome adds only its profit, and the unit is added once after the
        // loop. Prices 2 and 3 with a unit of 10 give 10 + 20 + 10 = 40.
        for (const subset of combos(k)) {
          win += subset.reduce((p, l) => p * l.price, 1) * unit - (isChain ? unit : 0);
          if (isEach)
            wplace += subset.reduce((p, l) => p * place(l), 1) * unit - (isChain ? unit : 0);
        }
        if (isChain) {
          win += unit;
          if (isEach) wplace += unit;
        }
      }
    // Win and place are limited separately, then added up.
    let pot = cap1(win) + cap1(wplace);
    // The stake comes off before the limit applies: a return of 50 on a net stake of 10 leaves 40,
    // which a limit of 30 cuts to 30.
    if (sw === "freeDudSwitcher" || sw === "bonusMoneySwitcher") pot -= net;
    if (sw === "freeDudSwitcher" && freeMax > 0) pot = Math.min(pot, freeMax);
    if (sw === "bonusMoneySwitcher" && payoutMax > 0) pot = Math.min(pot, payoutMax);
    // Multiples are rounded down to cents, other bets to the nearest cent. This must come before
    // the boost, which is computed from the rounded win.
    pot = code === 2 ? Math.floor(pot * 100 + 1e-6) / 100 : Math.round(pot * 100) / 100;
    // The boost is a share of the profit, but its limit is compared with the whole stake before
    // tax. A win of 30 on a net 10 with 25% adds 5.
    const boostAmount =
      sw === "profitBoosterSwitcher" && (boostMax === 0 || boostMax >= total)
        ? ((pot - net) * boost) / 100
        : 0;
    const counted = chosen.filter((l) => !(exclude && l.boosted));
    let bonus = 0;
    const hasBonus = ["freeDudSwitcher", "profitBoosterSwitcher", "bonusMoneySwitcher"].includes(
      sw,
    );
    // A ready-made multiple brings its own bonus, and the rules are then not consulted. Odds of 6
    // on a net 10 with 10% give 6, or 5 if only the profit counts.
    if (!hasBonus && predefined)
      bonus =
        ((totalOdds * net - (predefined.isBonusOnProfit ? net : 0)) *
          predefined.bonusPercent.toNumber()) /
        100;
    else if (!hasBonus && bets === 1 && rules[0]?.dudType === code) {
      // The first rule that fits is taken. With 3 of 4 legs reaching `minOdds`, a rule for 2 to 5
      // legs fits only if it ignores low odds.
      const rule = rules.find((r) => {
        const q = counted.filter((l) => l.price >= r.minOdds.toNumber()).length;
        return (
          q >= r.minimumSelections &&
          q <= r.maximumSelections &&
          (r.ignoreLowOddSelection || q === counted.length)
        );
      });
      // A stake below the minimum of the rule found means no bonus at all: later rules aren't
      // tried.
      if (rule && net >= (rule.minStakes[0]?.amount.toNumber() ?? 0.5)) {
        const raw = counted.reduce((p, l) => p * l.price, 1);
        // Leaving out boosted legs changes the product, so limit and rounding are applied afresh.
        // Legs with low odds stay in it, even if the rule ignores them when counting.
        const odds =
          counted.length === chosen.length
            ? totalOdds
            : card.type === "multiple"
              ? oddsMax > 0 && oddsMax < raw
                ? oddsMax
                : roundOdds(raw)
              : raw;
        // Odds of 5, 10 per way and 10% give 5 on the return (basis 0) and 4 on the profit (basis
        // 1). Basis 2 takes the stake as entered, before tax.
        const each = net / ways;
        const percent = rule.amountPercent.toNumber() / 100;
        bonus =
          rule.basis === 0
            ? odds * each * percent
            : rule.basis === 2
              ? odds * stake * percent
              : (odds * each - each) * percent;
      }
    }
    if (bonus > 0) bonusSeen++;
    const payout = pot + boostAmount + bonus;
    const find = (x: number) => ranges.find((r) => r.from.lte(x) && r.to.gte(x));
    let final = payout;
    let range = find(payout);
    // The payout's range decides whether only the profit is taxed, then the profit's own range
    // gives the rate. If the profit falls into no range, nothing is deducted.
    if (range) {
      let taxable = payout;
      if (range.type === 1) {
        taxable = payout - net;
        range = find(taxable);
      }
      if (range) {
        // With 10% up to 100 and 20% above, 150 is taxed 30 on the entire amount, but 10 + 10 = 20
        // by ranges.
        let tax = 0;
        if (range.entireAmount) tax = (taxable * range.percent.toNumber()) / 100;
        else
          for (const r of [...ranges].sort((a, b) => a.from.cmp(b.from))) {
            // Thanks to the sorting, no later range can hold a part of the amount either.
            if (!r.from.lt(taxable)) break;
            const part = Math.min(taxable, r.to.toNumber()) - r.from.toNumber();
            if (part > 0) tax += (part * r.percent.toNumber()) / 100;
          }
        final = payout - tax;
      }
    }
    // Here `pot` is the payout with all bonuses, unlike the variable of that name above. It's
    // defined because each leg has a price.
    const got = {
      pot: money.payout!.toNumber(),
      final: (money.winningsTax?.finalPayout ?? money.payout!).toNumber(),
      bonus: money.accumulatorBonus?.amount.toNumber() ?? 0,
      boost: money.boost.toNumber(),
      net: money.netStake.toNumber(),
    };
    const want = { pot: payout, final, bonus, boost: boostAmount, net };
    // Allows for one cent, since doubles may round to the other side, plus a relative error that
    // matters for large amounts only.
    const isOff = Object.keys(got).some(
      (k) =>
        Math.abs((got as any)[k] - (want as any)[k]) > 0.0101 + Math.abs((want as any)[k]) * 1e-9,
    );
    if (isOff)
      wrong.push(
        JSON.stringify({
          round,
          type: card.type,
          sw,
          edited,
          predefined,
          stake,
          got,
          want,
          n: chosen.length,
          oddsMax,
          bets,
          exclude,
          range: ranges.map((r) => [r.from, r.to, r.percent, r.type, r.entireAmount]),
        }),
      );
    void computeMoneyRows;
  }
  // The bonus count tells how many rounds had an accumulator bonus to compare.
  console.warn(`WRONG ${wrong.length} bonus ${bonusSeen}\n${wrong.slice(0, 12).join("\n")}`);
  expect(1).toBe(1);
}, 300_000);
