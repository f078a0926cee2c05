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

/** Who tells when another player, or the same one after a break, is there. */
interface Surroundings {
  readonly session: Pick<UserSessionController, "follow">;
  readonly audience: Pick<ContentAudience, "player" | "addListener">;
}

interface Choice {
  /** Fetches them all. */
  readonly fetchGames: (signal: AbortSignal) => Promise<readonly Json[]>;
  /** Everybody gets the same ones, and there are always some: an empty answer is asked for again. */
  readonly isForAll?: boolean;
}

/** Milliseconds after which the games for everybody are asked for again. */
const retryPause = 10_000;

/**
 * A short list of casino games that somebody has put together. It's asked for when somebody looks at
 * it. What was chosen for one player goes with their login, and what arrives after that is dropped.
 */
export class ChosenGames extends CasinoGamePages {
  private readonly isForAll: boolean;
  private watchers = 0;
  /** For whom the games are, where that is, and in which language. */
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

  /** Whoever looks at it has to `watch` it: it knows better when to ask, and for whom. */
  override readonly start = async () => {};

  /** From now on it knows whom the games are for. */
  follow() {
    const { session, audience } = this.surroundings;
    this.own(audience.addListener(() => this.onAudience()));
    // Until then the backend refuses whatever is asked in the player's name.
    if (!this.isForAll) this.own(session.follow({ onProfile: () => this.update() }));
  }

  /** Keeps it up to date until the returned end. */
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

  /** After a break, a player's login comes first, and tells by itself when it's back. */
  private onAudience() {
    if (this.owner === "" || this.revision !== this.findRevision()) this.update();
  }

  private update() {
    const revision = this.findRevision();
    if (revision !== this.revision && this.status !== "init") this.clear();
    this.revision = revision;
    // The login of the last run may still be on its way.
    const isKnown = this.isForAll || this.surroundings.audience.player.id === this.owner;
    if (isKnown && this.watchers > 0) this.refresh();
  }
}
