import { partnerConfig } from "@/core/backend/PartnerConfig";
import { dudTypes, findDudType } from "@/core/bets/dudTypes";
import { siteConfig } from "@/core/config/siteConfig";
import { isDudBuilderEnabled } from "@/core/sport/dudBuilders";
import { type DudTypeFilterOption, defaultDudHistoryFilter } from "./DudHistoryFilter";

/** The kinds of bets that this site offers, under the same names as on cards. */
export function dudTypeFilterOptions(): readonly DudTypeFilterOption[] {
  const { couponTabs, bettingModes } = siteConfig().bettingOptions;
  const { complexTab, singleTab, multipleTab, systemTab, chainTab } = couponTabs;
  const offered = [complexTab, singleTab, multipleTab, systemTab, chainTab]
    .filter(({ enabled }) => enabled)
    .flatMap((tab) => tab.dudTypes);
  const hasOwnBuilder =
    partnerConfig().dudBuilderIhEnabled && bettingModes.dudBuilder.nativeAllowed;
  const hasBuilder = hasOwnBuilder || isDudBuilderEnabled();
  const types = [...offered, ...(hasBuilder ? (["dudBuilder"] as const) : [])];
  const codes = new Set(types.map((type) => dudTypes[type].code));
  return [
    defaultDudHistoryFilter.dudType,
    // One option for each code, since the backend can't filter kinds that share one.
    ...[...codes].flatMap((code) => {
      const type = findDudType(code);
      return type ? { label: dudTypes[type].title, code } : [];
    }),
  ];
}
