/*
 * Loads recommended games in one of two ways, chosen by `homeValues`: directly, as promoted games,
 * or by asking for suggestions and then for the games they name. `start` sets up retries, follows
 * the player's session and opens the subscription. Each first request also sets a timer, so that
 * the list is renewed without any event from outside.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command, Json } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { homeValues } from "@/core/brand/homeValues";
import { objectsOf } from "@/core/parsing/listOf";
import { asInteger } from "@/core/parsing/singleValues";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { buildGamesListRequest } from "@/core/sport/queries/buildGamesListRequest";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** In ms. After this time, recommendations are reloaded. */
const renewalTime = 20 * 60_000;

/** The backend's recommendations for the player. Reloaded when the player changes. */
export class RecommendedGamesController extends GameListSubscription {
  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super(backend);
  }

  start() {
    this.own(retryWithBackoff(this));
    // A profile refreshes what is open, while a logout opens the subscription anew.
    this.own(
      this.session.follow({ onProfile: () => this.refresh(), onLogout: () => this.begin() }),
    );
    this.begin();
  }

  private begin() {
    this.open(
      homeValues.recommendsPromotedGames
        ? () => this.renewLater(promotedGamesRequest)
        : {
            // The timer is tied to the lookup, which comes first, and not to the request for the
            // games. So it also runs if there are no suggestions.
            lookup: () => this.renewLater(suggestionsRequest),
            request: ({ data }) => {
              // Without ids, no games are requested. Otherwise the usual request gets the `rid`
              // that promoted games use too.
              const ids = readIds(data);
              return ids.length > 0 ? { ...buildGamesListRequest(ids), rid } : undefined;
            },
          },
    );
  }

  /** Restarts the timer with each request. */
  private renewLater(request: Command): Command {
    // The key "renewal" stands for the one current timer, which a new request replaces.
    this.own(
      after(renewalTime, () => this.refresh()),
      "renewal",
    );
    return request;
  }
}

/**
 * Must stay above `promotedGamesRequest`, which reads it while the module loads.
 */
const rid = "GET_RECOMMENDED_GAMES";

const suggestionsRequest: Command = {
  command: "get_suggested_bets",
  params: {},
  rid: "GET_SUGGESTED_BETS",
};

const promotedGamesRequest: Command = {
  command: "get",
  params: {
    source: "betting",
    what: sportTreeQueryFields,
    where: {
      game: { promoted: true, show_type: { "@ne": "OUTRIGHT" }, "@limit": 24 },
      market: { type: { "@in": ["P1XP2", "P1P2"] } },
    },
  },
  rid,
};

/** Each game once: several recommendations may be for the same one. */
function readIds(suggestions: Json | undefined): readonly number[] {
  // `||` also drops an id of 0: games 5, 5, 0 and an unreadable one give [5].
  return [...new Set(objectsOf(suggestions).flatMap(({ game }) => asInteger(game) || []))];
}
