import type { Backend } from "@/core/backend/Backend";
import type { JsonMap } from "@/core/backend/protocol";
import type { CmsClient } from "@/core/content/CmsClient";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ChosenGames } from "./ChosenGames";
import { fetchAiRecommendedGames } from "./fetchAiRecommendedGames";
import { fetchNamedGames } from "./fetchNamedGames";

/** What the player may like to play. */
export class SuggestedCasinoGamesController extends ChangeNotifier {
  /** The backend's choice; none for guests. */
  readonly suggestedGames: ChosenGames;
  /** The content service's choice, for guests, too. */
  readonly aiRecommendedGames: ChosenGames;

  constructor(backend: Backend, cms: CmsClient, catalog: CasinoCatalog, audience: ContentAudience) {
    super();
    this.suggestedGames = new ChosenGames(
      { backend, audience },
      { fetchGames: (signal) => fetchNamedGames(backend, catalog, suggestions, signal) },
    );
    this.aiRecommendedGames = new ChosenGames(
      { backend, audience },
      { fetchGames: (signal) => fetchAiRecommendedGames(cms, signal) },
    );
    this.own(() => this.suggestedGames.dispose());
    this.own(() => this.aiRecommendedGames.dispose());
  }

  start() {
    this.suggestedGames.follow();
    this.aiRecommendedGames.follow();
  }
}

const suggestions = {
  command: {
    command: "get_casino_suggested_games",
    params: {},
    rid: "GET_CASINO_SUGGESTED_GAMES",
  },
  readIds: ({ GameIds: ids }: JsonMap) =>
    Array.isArray(ids) ? ids.filter((id) => typeof id === "number").map(String) : [],
};
