import { isSameList } from "../state/isSameList";
import { compareByOrder } from "./compareByOrder";
import { layoutMarketRows } from "./layoutMarketRows";
import type { MarketModel } from "./MarketModel";

/** A tab of the game page: all markets, or one of the backend's groups. */
export interface MarketGroupModel {
  readonly id: number;
  readonly name: string;
  readonly order: number;
  readonly key: string;
}

export const allMarkets: MarketGroupModel = { id: 0, name: "ALL_MARKETS", order: 0, key: "" };

/**
 * The backend's group "Reze". Its tab stays empty: its markets are only listed in the tab for all
 * markets.
 */
export const rezeGroup: MarketGroupModel = {
  id: 3942342385,
  name: "Reze",
  order: 0,
  key: "Reze",
};

export function buildMarketGroups(markets: readonly MarketModel[]): readonly MarketGroupModel[] {
  if (markets.length === 0) return [];
  const groups = new Map([[allMarkets.id, allMarkets]]);
  for (const { groupId: id, groupName: name, groupOrder: order, marketType: key } of markets) {
    if (!groups.has(id)) groups.set(id, { id, name, order, key });
  }
  return [...groups.values()].sort(compareByOrder);
}

/** Each group's markets, by the group's name; of two groups with one name the first counts. */
export function groupMarkets(
  markets: readonly MarketModel[],
  groups: readonly MarketGroupModel[],
): ReadonlyMap<string, readonly MarketModel[]> {
  const byName = new Map<string, readonly MarketModel[]>();
  for (const { id, name } of groups) {
    if (id === rezeGroup.id || byName.has(name)) continue;
    const pool = id === allMarkets.id ? markets : markets.filter(({ groupId }) => groupId === id);
    byName.set(name, mergeMarkets(pool));
  }
  return byName;
}

/** Markets of one kind are one block of rows: all totals, all handicaps. */
export const marketKind = ({ name, marketType }: MarketModel) => `${name}_${marketType}`;

function mergeMarkets(markets: readonly MarketModel[]): readonly MarketModel[] {
  const kinds = new Map<string, MarketModel[]>();
  for (const market of markets) {
    const key = marketKind(market);
    const kind = kinds.get(key);
    if (kind) kind.push(market);
    else kinds.set(key, [market]);
  }
  return Array.from(kinds.values(), mergeKind).sort(compareByOrder);
}

interface MergedKind {
  readonly parts: readonly MarketModel[];
  readonly block: MarketModel;
}

/**
 * Cache of merged blocks, by the first market of each. A push changes few markets, so most blocks stay
 * the same objects.
 */
const mergedKinds = new WeakMap<MarketModel, MergedKind>();

function mergeKind(markets: MarketModel[]): MarketModel {
  const parts = markets.sort(compareByOrder);
  const first = parts[0] as MarketModel;
  const known = mergedKinds.get(first);
  if (known && isSameList(parts, known.parts)) return known.block;
  const lists = parts.map(({ events }) => events);
  const block = layoutMarketRows(first, lists);
  mergedKinds.set(first, { parts, block });
  return block;
}
