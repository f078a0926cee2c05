/*
 * Asks the backend for the ids of the games played last, fetches those games from the catalogue
 * and puts them in the backend's order. The constructor only describes these steps to a
 * ChosenGames list, which runs them while it's watched and the player is known. Disposing the
 * controller disposes the list too.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Json, JsonObject } from "@/core/backend/protocol";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { toText } from "@/core/parsing/singleValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { CasinoCatalog } from "../catalog/CasinoCatalog";
import { ChosenGames } from "./ChosenGames";
import { fetchNamedGames, type NamedGames } from "./fetchNamedGames";

/** Games of the whole casino, or of one lobby. */
type RecentGamesKind = "all" | "live" | "slots";

/** The backend's category ids. */
const codes: Readonly<Record<RecentGamesKind, number>> = { all: 0, live: 1, slots: 2 };

/** The games that the player has played, the latest first. */
export class RecentCasinoGamesController extends ChangeNotifier {
  readonly recentGames: ChosenGames;

  constructor(
    kind: RecentGamesKind,
    backend: Backend,
    session: Pick<UserSessionController, "follow">,
    catalog: CasinoCatalog,
    audience: ContentAudience,
  ) {
    super();
    const request: NamedGames = {
      command: {
        command: "get_recent_played_casino_games",
        params: { category_id: codes[kind] },
        rid: "GET_RECENT_CASINO_GAME_IDS",
      },
      readIds,
      fetchGames: async (ids, signal) => inOrder(ids, await catalog.fetchGamesByIds(ids, signal)),
    };
    this.recentGames = new ChosenGames(
      { session, audience },
      { fetchGames: (signal) => fetchNamedGames(backend, request, signal) },
    );
    this.own(() => this.recentGames.dispose());
  }

  /**
   * Call it once: each call to `follow` adds its listeners again.
   */
  start() {
    this.recentGames.follow();
  }
}

/**
 * An answer of another shape gives an empty list, not an error. Entries without a readable `_id`
 * are dropped, as `|| []` adds nothing to the result.
 */
function readIds({ details }: JsonObject): readonly string[] {
  const ids = isJsonObject(details) ? details.game_ids : undefined;
  if (!Array.isArray(ids)) return [];
  return ids.flatMap((entry) => (isJsonObject(entry) && toText(entry._id)) || []);
}

/**
 * Sorts the games as the backend lists their ids. These are the ids that launch games, not those of the
 * catalogue.
 */
function inOrder(ids: readonly string[], raw: readonly Json[]): readonly Json[] {
  const games = new Map<string, Json>();
  for (const game of raw) {
    const id = isJsonObject(game) ? toText(game.externalGameId ?? game.id) : "";
    if (!games.has(id)) games.set(id, game);
  }
  // For ids 4, 9, 5 and games that arrive as 5, 9, 4, the result is 4, 9, 5. Ids without a game
  // are skipped, and a repeated id repeats its game.
  return ids.flatMap((id) => games.get(id) ?? []);
}
