import type { Json } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { cmsCasinoBaseUrl } from "@/core/content/cmsUrls";
import { currentUserId } from "@/core/session/currentUserId";
import { likelyCountry } from "@/core/session/geo";
import type { Disposer } from "@/core/state/Disposer";
import { every } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { CasinoGamePages } from "../catalog/CasinoGamePages";

/** The sources of the player, country and language. The games reload when one of these changes. */
interface Surroundings {
  readonly session: Pick<UserSessionController, "follow">;
  readonly audience: Pick<ContentAudience, "player" | "addListener">;
}

interface Choice {
  readonly fetchGames: (signal: AbortSignal) => Promise<readonly Json[]>;
  /** The games are the same for all players. There are always some, so an empty answer is retried. */
  readonly isForAll?: boolean;
}

/** In ms, between two retries for lists that are the same for all players. */
const retryPause = 10_000;

/**
 * A short list of casino games that the backend or the editors have chosen. It loads while it's watched.
 * Games chosen for one player go when they log out, and an answer that comes later is dropped.
 */
export class ChosenGames extends CasinoGamePages {
  private readonly isForAll: boolean;
  private watchers = 0;
  /** The player, country and language that the games were requested for. */
  private source = "";
  private country = "";

  constructor(
    private readonly surroundings: Surroundings,
    { fetchGames, isForAll = false }: Choice,
  ) {
    super(async (_page, signal) => {
      const games = await fetchGames(signal);
      return { games, total: games.length, currentPage: 1, lastPage: 1 };
    });
    this.isForAll = isForAll;
  }

  /** Does nothing: call `watch` instead, which waits for the player's login. */
  override readonly start = async () => {};

  /** Starts to follow the player. Call it once. */
  follow() {
    const { session, audience } = this.surroundings;
    this.own(audience.addListener(() => this.onAudience()));
    if (this.isForAll) return;
    this.own(session.follow({ onProfile: () => this.update(), onLogout: () => this.clear() }));
  }

  /** Loads the games and keeps them up to date. Returns a disposer. */
  readonly watch = (): Disposer => {
    this.watchers++;
    this.update();
    const stopRetrying = this.isForAll
      ? every(retryPause, () => this.games.length === 0 && this.update())
      : retryWithBackoff(this, () => this.update());
    return () => {
      this.watchers--;
      stopRetrying();
    };
  };

  private get player() {
    return this.isForAll ? "" : currentUserId();
  }

  /**
   * After a login or reconnect, a player's games can only be requested once the profile is there:
   * `onProfile` then loads them.
   */
  private onAudience() {
    if (this.player === "" || this.country !== likelyCountry()) this.update();
  }

  private update() {
    // A request that is still running would answer for the former ones.
    this.country = likelyCountry();
    const source = `${this.player} ${this.country} ${cmsCasinoBaseUrl()}`;
    if (source !== this.source && this.status !== "init") this.clear();
    this.source = source;
    // At start-up `audience` already has the id of the remembered player.
    const isKnown = this.isForAll || this.surroundings.audience.player.id === currentUserId();
    if (isKnown && this.watchers > 0) this.refresh();
  }
}
