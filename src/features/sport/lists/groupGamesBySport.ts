import type { ListedGame } from "@/core/sport/compareGames";

export interface SportTabItem {
  readonly id: number;
  readonly name: string;
  readonly order: number;
  /** Missing for tabs that aren't a sport. */
  readonly gamesCount?: number;
  /** `undefined` if it can't be pinned. */
  readonly isPinned?: boolean;
}

/** A tab for each sport, in the order in which the games first name it. */
export function groupGamesBySport(
  games: readonly ListedGame[],
  pinnedIds: readonly number[] = [],
): readonly SportTabItem[] {
  const tabs = new Map<number, SportTabItem>();
  for (const { sport } of games) {
    const { id, name, order } = sport;
    const gamesCount = (tabs.get(id)?.gamesCount ?? 0) + 1;
    tabs.set(id, { id, name, order, gamesCount, isPinned: pinnedIds.includes(id) });
  }
  return [...tabs.values()];
}
