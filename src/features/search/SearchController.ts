import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Backend } from "@/core/backend/Backend";
import type { ListedGame } from "@/core/sport/compareGames";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildCompetitionSearchRequest, buildGameSearchRequest } from "./searchRequests";

/** Shorter texts would find nearly everything. */
const minLetters = 3;

/**
 * Finds games while the player types, and keeps them current. Each search cancels the one before: a late
 * answer to that is ignored.
 */
export class SearchController extends GameListSubscription {
  /** The text of the current search; empty without one. */
  query = "";
  private competitionId?: number;
  private isCounted = false;

  constructor(backend: Backend) {
    super(backend, nextOfEachSport);
  }

  start() {
    this.own(this.addListener(() => this.countMiss()));
  }

  /**
   * Call it on each change of the text. A text that is too short changes nothing, an empty one ends the
   * search. With a competition, it finds the games of that one, whatever the text.
   */
  readonly search = (typed: string, competitionId?: number) => {
    const query = typed.trim();
    const isSame = query === this.query && competitionId === this.competitionId;
    if (query === "" && competitionId === undefined) return this.stop();
    if (isSame && this.status !== "error") return;
    if (query.length < minLetters && competitionId === undefined) return;
    this.query = query;
    this.competitionId = competitionId;
    this.isCounted = false;
    this.open(() =>
      competitionId === undefined
        ? buildGameSearchRequest(query)
        : buildCompetitionSearchRequest(competitionId),
    );
  };

  private stop() {
    this.query = "";
    this.competitionId = undefined;
    this.close();
    this.notify();
  }

  /** Reports a search without results to analytics, once per search, however often its list reloads. */
  private countMiss() {
    if (this.isCounted || this.status !== "loaded" || this.query === "") return;
    this.isCounted = true;
    if (this.games.length > 0) return;
    logAnalyticsEvent("search_no_results", { place: "sport" });
  }
}

/** Sports in their order, and in each the next games first. */
const nextOfEachSport = (games: readonly ListedGame[]) =>
  [...games].sort((a, b) => a.sport.order - b.sport.order || a.startTs - b.startTs || a.id - b.id);
