import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { GameModel } from "../data/GameModel";
import { noFilter, type SportFilterState, type SportListKind } from "./SportFilterState";

/** What other features know of a game, by its id. */
export interface GameKnowledge {
  hasVideoStream(gameId: number): boolean;
  isFastTvStream(gameId: number): boolean;
  isBoosted(gameId: number): boolean;
  isWatched(gameId: number): boolean;
}

/** The player's filter of the sport lists, one for all of them. */
export class SportFilterController extends ChangeNotifier {
  filter = noFilter;
  /** The list that the filter page speaks of. */
  listKind: SportListKind = "live";
  private knowledge?: GameKnowledge;

  apply(filter: SportFilterState, knowledge: GameKnowledge) {
    this.filter = filter;
    this.knowledge = knowledge;
    this.notify();
  }

  setListKind(kind: SportListKind) {
    this.listKind = kind;
    this.notify();
  }

  /** The games that pass the flags which the backend doesn't know; the same list when none is set. */
  applyGameListFilters(games: readonly GameModel[]): readonly GameModel[] {
    const { hasVideo, hasFastTv, isBoosted, isWatched } = this.filter;
    const { knowledge } = this;
    if (!knowledge || !(hasVideo || hasFastTv || isBoosted || isWatched)) return games;
    const mustBeWatched = isWatched && siteConfig().features.dudInsight.live.enabled;
    return games.filter(
      ({ id }) =>
        (!hasFastTv || knowledge.isFastTvStream(id)) &&
        (!hasVideo || knowledge.hasVideoStream(id)) &&
        (!mustBeWatched || knowledge.isWatched(id)) &&
        (!isBoosted || knowledge.isBoosted(id)),
    );
  }
}
