/*
 * Works out which switchers a card shows, carrying over what the player has already set. Balance,
 * login and outcomes decide most kinds on each call, while free bets and boosts change only when a
 * bonus list is passed. If nothing differs, the card's own array is returned, which lets
 * `withSwitchers` keep the same card object.
 */
import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { dudTypes } from "@/core/bets/dudTypes";
import { betslipValues } from "@/core/brand/betslipValues";
import { isSameList } from "@/core/state/isSameList";
import type { BetslipContext } from "../BetslipContext";
import type { BonusItem } from "./bonusItems";
import { type DudCard, isBuilt } from "./DudCard";
import {
  type CouponSwitcher,
  couponSwitchers,
  findSwitcherState,
  type SwitcherParameterModel,
  switchedOff,
} from "./switchers";

const kinds = Object.keys(couponSwitchers) as CouponSwitcher[];
/**
 * One shared array, so that repeated calls without switchers return the same reference.
 */
const none: DudCard["switchers"] = [];

/**
 * The switchers that the card offers now. Pass `bonuses` when the backend has sent the player's free
 * bets and boosts; without them, these two switchers stay unchanged.
 */
export function applySwitchers(
  context: BetslipContext,
  card: DudCard,
  bonuses?: readonly BonusItem[],
): DudCard["switchers"] {
  // This also drops what was switched on: once switchers return, they start off, and free bets and
  // boosts wait for the next bonus list.
  if (!context.isLoggedIn || card.edited || isBuilt(card)) return none;
  const offered = findOffered(context, card);
  const switchers = kinds.flatMap((kind) => {
    const known = findSwitcherState(card, kind);
    if (kind === "freeDudSwitcher" || kind === "profitBoosterSwitcher") {
      // An empty array adds no entry, because `flatMap` flattens it away.
      return bonuses ? offerBonuses(card, kind, bonuses) : (known ?? []);
    }
    const visible = offered[kind];
    if (known?.visible === visible) return known;
    // The order matters: a known `enabled` overrides the default `false`, and the new `visible`
    // overrides the known one.
    const next = { parameterType: kind, enabled: false, ...known, visible };
    // Hiding this one must also turn it off, since `withSwitchers` discards the requested prices
    // only then.
    return kind === "counterOfferSwitcher" && !visible ? switchedOff(next) : next;
  });
  return isSameList(switchers, card.switchers) ? card.switchers : switchers;
}

function offerBonuses(
  card: DudCard,
  kind: BonusItem["switcher"],
  bonuses: readonly BonusItem[],
): SwitcherParameterModel {
  const { code } = dudTypes[card.type];
  const offered = bonuses.filter(
    (item) =>
      item.switcher === kind && (item.dudTypes.length === 0 || item.dudTypes.includes(code)),
  );
  const known = findSwitcherState(card, kind);
  const isAny = offered.length > 0;
  // Spreading the old child first keeps the chosen item while the list is replaced.
  return {
    parameterType: kind,
    enabled: known?.enabled ?? false,
    visible: isAny || (known?.visible ?? false),
    child: { ...known?.child, selections: isAny ? offered : (known?.child?.selections ?? []) },
  };
}

function findOffered(
  { isBonusAllowed, sportBonus, bonusMoney, isCounterOfferAvailable }: BetslipContext,
  { type, selections }: DudCard,
): Record<Exclude<CouponSwitcher, BonusItem["switcher"]>, boolean> {
  const min = minStakeForCurrency();
  const hasSportBonus = isBonusAllowed && sportBonus.gte(min);
  // A balance equal to the minimum stake is enough, and a single live outcome rules out counter
  // offers.
  return {
    targetBalanceSwitcher: hasSportBonus,
    counterOfferSwitcher:
      isCounterOfferAvailable &&
      (type === "single" || type === "multiple") &&
      !selections.some(({ isLive }) => isLive),
    eachWaySwitcher: selections.every(({ ewAllowed }) => ewAllowed),
    bonusMoneySwitcher: isBonusAllowed && bonusMoney.gte(min),
    useTheOnlyBonusBalanceSwitcher: hasSportBonus && betslipValues.offersBonusBalanceOnly,
  };
}
