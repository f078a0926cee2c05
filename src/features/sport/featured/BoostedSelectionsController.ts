import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger } from "@/core/parsing/singleValues";
import type { BoostedSelection, BoostKind } from "@/core/sport/marketHelpers";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

const buildRequest = (params: JsonObject = {}): Command => ({
  command: "get_boosted_selections",
  params,
  rid: "GET_BOOSTED_SELECTIONS",
});

/** The index is the backend's code. */
const boostKinds: readonly BoostKind[] = ["liveAndPreMatch", "liveOnly", "preMatchOnly"];

type BoostedByGame = ReadonlyMap<number, readonly BoostedSelection[]>;

const none: BoostedByGame = new Map();

/** Outcomes with a boosted price. */
export class BoostedSelectionsController extends ChangeNotifier {
  /** By game id. Stays as it is during a reload. */
  boostedByGame = none;
  private readonly all: BackendResource<BoostedByGame>;
  /** Requests for single games that are being shown, with their ids. */
  private readonly ofGames = new Map<BackendResource<BoostedByGame>, number>();

  constructor(private readonly backend: Backend) {
    super();
    this.all = new BackendResource(backend, buildRequest(), ({ data }) => readBoosts(data), none);
    this.own(() => this.all.dispose());
  }

  /** The status of the list of all boosts. */
  get status(): LoadStatus {
    return this.all.status;
  }

  start() {
    this.own(this.all.addListener(() => this.take(this.all)));
    this.own(retryWithBackoff(this.all));
    this.own(this.all.keepCurrent());
  }

  /**
   * Loads the boosts of one game, since the list of all boosts may lack some. Returns a disposer that
   * drops them.
   */
  requestFor(gameId: number): Disposer {
    const own = new BackendResource(
      this.backend,
      buildRequest({ match_ids: [gameId] }),
      ({ data }) => readBoosts(data),
      none,
    );
    own.addListener(() => this.take(own));
    this.ofGames.set(own, gameId);
    const stopAsking = own.keepCurrent();
    return this.own(() => {
      stopAsking();
      own.dispose();
      this.ofGames.delete(own);
    });
  }

  /** There is no push when boosts change, so pages with games call this when they open. */
  readonly refresh = () => {
    if (this.status !== "loading") this.all.refresh();
  };

  private take({ status }: BackendResource<BoostedByGame>) {
    if (status === "loaded") this.boostedByGame = this.joinAnswers();
    this.notify();
  }

  /** The answer for a single game replaces the list's entry, also if the game has no boosts left. */
  private joinAnswers(): BoostedByGame {
    const boosts = new Map(this.all.value);
    for (const [{ value }, gameId] of this.ofGames) {
      if (value !== none) boosts.delete(gameId);
      for (const [id, own] of value) boosts.set(id, own);
    }
    return boosts;
  }
}

const readBoosts = ({ details }: JsonObject): BoostedByGame =>
  new Map(
    Object.entries(isJsonObject(details) ? details : {}).flatMap(([gameId, boosts]) =>
      /^\d+$/.test(gameId) && Array.isArray(boosts) && boosts.length > 0
        ? [[Number(gameId), boosts.filter(isJsonObject).map(readBoost)]]
        : [],
    ),
  );

const readBoost = ({ Id, BoostType }: JsonObject): BoostedSelection => ({
  id: asInteger(Id) ?? 0,
  kind: boostKinds[asInteger(BoostType) ?? 0] ?? "liveAndPreMatch",
});
