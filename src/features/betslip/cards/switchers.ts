/** What changes how a bet's stake is paid, or what the bet pays. */
export type CouponSwitcher =
  | "targetBalanceSwitcher"
  | "counterOfferSwitcher"
  | "eachWaySwitcher"
  | "freeDudSwitcher"
  | "profitBoosterSwitcher"
  | "bonusMoneySwitcher"
  | "useTheOnlyBonusBalanceSwitcher";

/** One switcher of a card: whether it's offered, and whether it's on. */
export interface SwitcherParameterModel {
  readonly parameterType: CouponSwitcher;
  readonly visible: boolean;
  readonly enabled: boolean;
}

export const isSwitchOn = (
  { switchers }: { readonly switchers: readonly SwitcherParameterModel[] },
  kind: CouponSwitcher,
): boolean =>
  switchers.some(({ parameterType, visible, enabled }) => {
    return parameterType === kind && visible && enabled;
  });
