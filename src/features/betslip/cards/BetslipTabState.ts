import { partnerConfig } from "@/core/backend/PartnerConfig";
import { dudTypes } from "@/core/bets/dudTypes";
import type { CouponTab, CouponTabItem } from "@/core/config/couponTabs";
import { siteConfig } from "@/core/config/siteConfig";
import type { BetslipSelection } from "../BetslipSelection";
import { groupSelectionsByMatch } from "../selections/groupSelectionsByMatch";
import type { DudBuilderMatches } from "./dudBuilderGroups";
import { takesCount } from "./validateCardSelections";

type Tabs = readonly [CouponTabItem, ...CouponTabItem[]];

/** The tabs of the slip, each with its kinds of bets. */
export interface BetslipTabState {
  readonly selected: CouponTabItem;
  readonly items: Tabs;
}

const singlesAlone: CouponTabItem = { tab: "singleTab", dudTypes: ["single"], enabled: true };

/**
 * The tabs that can be selected. While a placed bet is being changed, there is only one: that of its
 * kind if enough outcomes are left, otherwise multiples or, for one outcome, singles.
 */
export function offeredTabs(selectionCount: number, editedTab?: CouponTabItem): Tabs {
  const { couponTabs, bettingModes } = siteConfig().bettingOptions;
  const { complexTab, singleTab, multipleTab, systemTab, chainTab } = couponTabs;
  if (editedTab) {
    if (selectionCount === 1) return [singleTab];
    const isPossible = editedTab.dudTypes.every((type) => takesCount(type, selectionCount));
    return [isPossible ? editedTab : multipleTab];
  }
  const hasOwnBuilder =
    partnerConfig().dudBuilderIhEnabled && bettingModes.dudBuilder.nativeAllowed;
  const [first, ...others] = [complexTab, singleTab, multipleTab, systemTab, chainTab].filter(
    ({ enabled, tab }) => enabled && !(hasOwnBuilder && tab === "systemTab"),
  );
  return first ? [first, ...others] : [singlesAlone];
}

/**
 * The tab on which a placed bet of this kind is changed; `code` is the backend's. For a single, it's the
 * tab for multiples, since the player may add an outcome.
 */
export function tabOfKind(code: number): CouponTabItem {
  const { complexTab, multipleTab, systemTab, chainTab } = siteConfig().bettingOptions.couponTabs;
  if (code === dudTypes.single.code) return multipleTab;
  const own = findTabOfKind([multipleTab, systemTab, chainTab], code);
  const type = complexTab.dudTypes.find((type) => dudTypes[type].code === code);
  return own ?? (type ? { ...complexTab, dudTypes: [type] } : multipleTab);
}

/**
 * The tab that offers this kind of bet. `complexTab`, which offers several kinds, is the last choice.
 */
export const findTabOfKind = (
  items: readonly CouponTabItem[],
  code: number,
): CouponTabItem | undefined =>
  items.filter((item) => item.dudTypes.some((type) => dudTypes[type].code === code)).at(-1);

/** The tab that suits the current picks. `groupCount` comes from `countGroups`. */
export function chooseTab(
  { selected, items }: BetslipTabState,
  selectionCount: number,
  groupCount: number,
): CouponTabItem {
  const find = (wanted: CouponTab) => items.find(({ tab }) => tab === wanted);
  const { multipleAutoSwitch } = siteConfig().bettingOptions.couponTabs.settings;
  const isForMany = selected.tab === "systemTab" || selected.tab === "chainTab";
  const suitable =
    (groupCount > 1 && multipleAutoSwitch && !isForMany && find("multipleTab")) ||
    (selectionCount === 1 && find("singleTab")) ||
    (selectionCount > 0 && find(selected.tab));
  return suitable || items[0];
}

/**
 * How many outcomes could be combined. Those of one game count as one, if only the bet builder could
 * combine them.
 */
export function countGroups(
  selections: readonly BetslipSelection[],
  matches: DudBuilderMatches,
): number {
  const apart = groupSelectionsByMatch(selections);
  const isOfGroup = ({ gameId }: BetslipSelection) => apart.has(gameId) || matches.has(gameId);
  const games = new Set(selections.filter(isOfGroup).map(({ gameId }) => gameId));
  return games.size + selections.filter((selection) => !isOfGroup(selection)).length;
}
