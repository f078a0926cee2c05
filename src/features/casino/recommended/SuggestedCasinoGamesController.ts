/*
 * Holds two lists that live alike but load differently. One asks the backend for ids and then
 * fetches each game on its own, the other makes a request to the content service. `start` lets
 * both follow the player, a `watch` on either makes that one load, and disposing the controller
 * disposes both.
 */
import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import type { CmsClient } from "@/core/content/CmsClient";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { listOf } from "@/core/parsing/listOf";
import { asInteger } from "@/core/parsing/singleValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ChosenGames } from "./ChosenGames";
import { fetchAiRecommendedGames } from "./fetchAiRecommendedGames";
import { fetchNamedGames, type NamedGames } from "./fetchNamedGames";

/** Games that the player may like. */
export class SuggestedCasinoGamesController extends ChangeNotifier {
  /** Chosen by the backend; empty for guests. */
  readonly suggestedGames: ChosenGames;
  /** Chosen by the content service, also for guests. */
  readonly aiRecommendedGames: ChosenGames;

  constructor(
    backend: Backend,
    session: Pick<UserSessionController, "follow">,
    cms: CmsClient,
    catalog: CasinoCatalog,
    audience: ContentAudience,
  ) {
    super();
    // Neither list sets `isForAll`, so both are cleared at a logout.
    this.suggestedGames = new ChosenGames(
      { session, audience },
      { fetchGames: (signal) => fetchNamedGames(backend, suggestionsFrom(catalog), signal) },
    );
    this.aiRecommendedGames = new ChosenGames(
      { session, audience },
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

const suggestionsFrom = (catalog: CasinoCatalog): NamedGames => ({
  command: {
    command: "get_casino_suggested_games",
    params: {},
    rid: "GET_CASINO_SUGGESTED_GAMES",
  },
  // The ids become text: [5, 7, 9] gives "5", "7", "9". Entries that can't be read as integers are
  // dropped.
  readIds: ({ GameIds }: JsonObject) =>
    listOf(GameIds).flatMap((id) => asInteger(id)?.toString() ?? []),
  fetchGames: (ids, signal) => fetchEach(catalog, ids, signal),
});

/** Games that fail to load are left out. Fails if all of them do. */
async function fetchEach(catalog: CasinoCatalog, ids: readonly string[], signal: AbortSignal) {
  // Waits for all requests, where `Promise.all` would give up at the first failure. The results
  // keep the order of the ids, so no sorting is needed afterwards.
  const results = await Promise.allSettled(ids.map((id) => catalog.fetchGameItem(id, signal)));
  const failed = results.filter((result) => result.status === "rejected");
  // If 7 fails among 5, 7 and 9, the other two are returned. Were all failures swallowed, the list
  // would look as if there were no suggestions. Without ids there is no `failed[0]`, and the
  // result is empty.
  if (failed[0] && failed.length === ids.length) throw failed[0].reason;
  return results.flatMap<JsonObject>((result) =>
    result.status === "fulfilled" ? (result.value ?? []) : [],
  );
}
