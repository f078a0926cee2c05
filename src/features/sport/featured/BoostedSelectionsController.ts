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

/** By the backend's code. */
const boostKinds: readonly BoostKind[] = ["liveAndPreMatch", "liveOnly", "preMatchOnly"];

type BoostedByGame = ReadonlyMap<number, readonly BoostedSelection[]>;

const none: BoostedByGame = new Map();

/** Knows which outcomes have a raised price. */
export class BoostedSelectionsController extends ChangeNotifier {
  /** Those of the last answer, while they are asked for anew. */
  boostedByGame = none;
  private readonly all: BackendResource<BoostedByGame>;
  /** Of games that somebody looks at, with their ids. */
  private readonly ofGames = new Map<BackendResource<BoostedByGame>, number>();

  constructor(private readonly backend: Backend) {
    super();
    this.all = new BackendResource(backend, buildRequest(), ({ data }) => readBoosts(data), none);
    this.own(() => this.all.dispose());
  }

  /** How far the answer is that tells of them. */
  get status(): LoadStatus {
    return this.all.status;
  }

  start() {
    this.own(this.all.addListener(() => this.take(this.all)));
    this.own(retryWithBackoff(this.all));
    this.own(this.all.keepCurrent());
  }

  /** Asks for what one game has, which may be more than the list of all tells. It's known until the end. */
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

  /** Nothing tells when a price is raised, or no longer is: who looks at a game asks anew. */
  readonly refresh = () => {
    if (this.status !== "loading") this.all.refresh();
  };

  private take({ status }: BackendResource<BoostedByGame>) {
    if (status === "loaded") this.boostedByGame = this.joinAnswers();
    this.notify();
  }

  /** Of its own game an answer tells all, also that nothing is raised any more. */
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
