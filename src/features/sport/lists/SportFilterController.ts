import { siteConfig } from "@/core/config/siteConfig";
import type { ListedGame } from "@/core/sport/compareGames";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import {
  hasClientFilter,
  noFilter,
  type SportFilterState,
  type SportListKind,
} from "./SportFilterState";

/**
 * Properties of games that the filter reads from other features, such as whether a game has a stream.
 */
export interface GameKnowledge {
  hasVideoStream(gameId: number): boolean;
  isFastTvStream(gameId: number): boolean;
  isBoosted(gameId: number): boolean;
  isWatched(gameId: number): boolean;
}

/** The player's filter of the sport lists, one for all of them. */
export class SportFilterController extends ChangeNotifier {
  filter = noFilter;
  /** The visible list, to which the filter page applies. */
  listKind: SportListKind = "live";
  private knowledge?: GameKnowledge;

  readonly apply = (filter: SportFilterState) => {
    this.filter = filter;
    this.notify();
  };

  /** Call it when anything about the games has changed, such as their streams. */
  learn(knowledge: GameKnowledge) {
    this.knowledge = knowledge;
    if (hasClientFilter(this.filter)) this.notify();
  }

  setListKind(kind: SportListKind) {
    if (kind === this.listKind) return;
    this.listKind = kind;
    this.notify();
  }

  /**
   * Calls the listener when the filter or `GameKnowledge` has changed, with the former filter. If only
   * `GameKnowledge` has changed, with the current one.
   */
  onFilterChange(listener: (previous: SportFilterState) => void): Disposer {
    let { filter, knowledge } = this;
    return this.addListener(() => {
      if (filter === this.filter && knowledge === this.knowledge) return;
      const previous = filter;
      ({ filter, knowledge } = this);
      listener(previous);
    });
  }

  /**
   * The games that pass the flags which the backend can't apply. Returns the same list if none is set.
   */
  applyGameListFilters(
    games: readonly ListedGame[],
    kind: SportListKind = "live",
  ): readonly ListedGame[] {
    if (!this.knowledge || !hasClientFilter(this.filter)) return games;
    const { enabled } = siteConfig().features.dudInsight.live;
    const mustBeWatched = this.filter.isWatched && (kind === "prematch" || enabled);
    return games.filter(({ id }) => this.lets(id, mustBeWatched));
  }

  /** `applyGameListFilters` for the ids of upcoming games. */
  applyToIds(gameIds: readonly number[]): readonly number[] {
    return gameIds.filter((id) => this.lets(id, this.filter.isWatched));
  }

  private lets(gameId: number, mustBeWatched: boolean): boolean {
    const { filter, knowledge } = this;
    if (!knowledge) return true;
    return (
      (!filter.hasFastTv || knowledge.isFastTvStream(gameId)) &&
      (!filter.hasVideo || knowledge.hasVideoStream(gameId)) &&
      (!mustBeWatched || knowledge.isWatched(gameId)) &&
      (!filter.isBoosted || knowledge.isBoosted(gameId))
    );
  }
}
