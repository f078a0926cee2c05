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
  /**
   * The player, country and catalogue URL that the games were loaded for. The URL names the language.
   */
  private revision = "";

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

  /** Starts to follow the player and their country. Call it once. */
  follow() {
    const { session, audience } = this.surroundings;
    this.own(audience.addListener(() => this.onAudience()));
    // Before the login, the backend refuses requests for a player.
    if (!this.isForAll) this.own(session.follow({ onProfile: () => this.update() }));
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

  private get owner() {
    return this.isForAll ? "" : currentUserId();
  }

  private findRevision() {
    return `${this.owner} ${likelyCountry()} ${cmsCasinoBaseUrl()}`;
  }

  /**
   * Doesn't reload a player's games right after a reconnect, since their login has to be restored first:
   * `onProfile` then updates them.
   */
  private onAudience() {
    if (this.owner === "" || this.revision !== this.findRevision()) this.update();
  }

  private update() {
    const revision = this.findRevision();
    if (revision !== this.revision && this.status !== "init") this.clear();
    this.revision = revision;
    // At start-up `audience` already has the id of the remembered player. Their games can only be
    // requested once the login has been restored.
    const isKnown = this.isForAll || this.surroundings.audience.player.id === this.owner;
    if (isKnown && this.watchers > 0) this.refresh();
  }
}
