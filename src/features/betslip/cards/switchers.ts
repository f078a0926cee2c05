import type { BonusItem } from "./bonusItems";

/** The switches on a bet's card. They change how the stake is paid, or what the bet pays. */
export type CouponSwitcher =
  | "targetBalanceSwitcher"
  | "counterOfferSwitcher"
  | "eachWaySwitcher"
  | "freeDudSwitcher"
  | "profitBoosterSwitcher"
  | "bonusMoneySwitcher"
  | "useTheOnlyBonusBalanceSwitcher";

/** The free bets or boosts that the player can choose from after turning on a switcher. */
export interface SelectableParameterModel {
  readonly selections: readonly BonusItem[];
  readonly selectedItem?: BonusItem;
}

/** The state of one switcher on a card. */
export interface SwitcherParameterModel {
  readonly parameterType: CouponSwitcher;
  readonly visible: boolean;
  readonly enabled: boolean;
  readonly child?: SelectableParameterModel;
}

interface SwitcherRules {
  readonly title: string;
  /** The label of the field in which the player chooses a bonus. */
  readonly choice?: string;
  /** The explanation. Missing for free bets, which are explained on a page of their own. */
  readonly info?: { readonly title: string; readonly text: string };
  /**
   * Turning this switcher on also turns on the required one. Turning off the required one also turns off
   * this one.
   */
  readonly requires?: CouponSwitcher;
  /** When one of these is turned on, this one is turned off. */
  readonly excludes: readonly CouponSwitcher[];
}

/**
 * The switches of a card, in the order shown. Those that only appear after an answer of the backend come
 * last, so that they don't shift the others under the finger. All texts are keys.
 */
export const couponSwitchers: Readonly<Record<CouponSwitcher, SwitcherRules>> = {
  targetBalanceSwitcher: {
    title: "COUPON.BALANCE_SWITCHER.TITLE",
    info: {
      title: "COUPON.BALANCE_SWITCHER_ALERT_TITLE",
      text: "COUPON.BALANCE_SWITCHER_ALERT_DESCRIPTION",
    },
    excludes: ["useTheOnlyBonusBalanceSwitcher"],
  },
  counterOfferSwitcher: {
    title: "COUNTER_OFFER.COUNTER_OFFER",
    info: {
      title: "COUNTER_OFFER_INFO.COUNTER_OFFER_ALERT_TITLE",
      text: "COUPON.COUPON_INFO.COUNTER_OFFER_ALERT_DESCRIPTION",
    },
    requires: "targetBalanceSwitcher",
    excludes: ["eachWaySwitcher", "freeDudSwitcher", "profitBoosterSwitcher"],
  },
  eachWaySwitcher: {
    title: "COUPON.COUPON_INFO.ACTIVATE_EACH_WAY",
    info: {
      title: "EACH_WAY_INFO.EACH_WAY_ALERT_TITLE",
      text: "EACH_WAY_INFO.EACH_WAY_ALERT_DESCRIPTION",
    },
    excludes: ["counterOfferSwitcher", "freeDudSwitcher", "profitBoosterSwitcher"],
  },
  bonusMoneySwitcher: {
    title: "COUPON.BONUS_MONEY_SWITCHER.TITLE",
    info: {
      title: "COUPON.BONUS_MONEY_SWITCHER_ALERT_TITLE",
      text: "COUPON.BONUS_MONEY_SWITCHER_ALERT_DESCRIPTION",
    },
    excludes: ["freeDudSwitcher", "profitBoosterSwitcher"],
  },
  useTheOnlyBonusBalanceSwitcher: {
    title: "COUPON.USE_ONLY_BONUS_BALANCE_SWITCHER.TITLE",
    info: {
      title: "COUPON.USE_ONLY_BONUS_BALANCE_ALERT_TITLE",
      text: "COUPON.USE_ONLY_BONUS_BALANCE_ALERT_DESCRIPTION",
    },
    excludes: ["targetBalanceSwitcher"],
  },
  freeDudSwitcher: {
    title: "COUPON.COUPON_INFO.ACTIVATE_FREEBET",
    choice: "COUPON.COUPON_INFO.CHOOSE_FREEBET",
    requires: "targetBalanceSwitcher",
    excludes: [
      "counterOfferSwitcher",
      "eachWaySwitcher",
      "profitBoosterSwitcher",
      "bonusMoneySwitcher",
    ],
  },
  profitBoosterSwitcher: {
    title: "COUPON.COUPON_INFO.ACTIVATE_PROFIT_BOOST",
    choice: "COUPON.COUPON_INFO.CHOOSE_PROFIT_BOOST",
    info: {
      title: "COUPON.COUPON_INFO.PROFIT_BOOST_ALERT_TITLE",
      text: "COUPON.COUPON_INFO.PROFIT_BOOST_ALERT_DESCRIPTION",
    },
    requires: "targetBalanceSwitcher",
    excludes: ["counterOfferSwitcher", "eachWaySwitcher", "freeDudSwitcher", "bonusMoneySwitcher"],
  },
};

type Switchers = readonly SwitcherParameterModel[];

interface WithSwitchers {
  readonly switchers: Switchers;
}

export const findSwitcherState = ({ switchers }: WithSwitchers, kind: CouponSwitcher) =>
  switchers.find(({ parameterType }) => parameterType === kind);

export function isSwitchOn(card: WithSwitchers, kind: CouponSwitcher): boolean {
  const { visible = false, enabled = false } = findSwitcherState(card, kind) ?? {};
  return visible && enabled;
}

/** The free bet or boost that the card uses. */
export function chosenBonusItem(card: WithSwitchers): BonusItem | undefined {
  const kind = isSwitchOn(card, "freeDudSwitcher") ? "freeDudSwitcher" : "profitBoosterSwitcher";
  return isSwitchOn(card, kind) ? findSwitcherState(card, kind)?.child?.selectedItem : undefined;
}

/**
 * Applies one switcher's new state, and what it requires and excludes. Only one step deep: switchers
 * changed by this don't change others.
 */
export function updateDudFormFields(switchers: Switchers, next: SwitcherParameterModel): Switchers {
  const { requires } = couponSwitchers[next.parameterType];
  return switchers.map((state) => {
    if (state.parameterType === next.parameterType) return next;
    if (next.enabled && state.parameterType === requires) return { ...state, enabled: true };
    const rules = couponSwitchers[state.parameterType];
    const goesOff = next.enabled
      ? rules.excludes.includes(next.parameterType)
      : rules.requires === next.parameterType;
    return goesOff ? switchedOff(state) : state;
  });
}

export const switchedOff = ({ child, ...state }: SwitcherParameterModel) => ({
  ...state,
  enabled: false,
  ...(child && { child: { selections: child.selections } }),
});
