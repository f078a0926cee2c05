import type { Backend } from "@/core/backend/Backend";
import { isMap } from "@/core/backend/isMap";
import { keepTrying } from "@/core/backend/keepTrying";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { JsonMap } from "@/core/backend/protocol";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import type { BoostedSelection, BoostKind } from "@/core/sport/marketHelpers";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const request = {
  command: "get_boosted_selections",
  params: {},
  rid: "GET_BOOSTED_SELECTIONS",
};

/** By the backend's code. */
const boostKinds: readonly BoostKind[] = ["liveAndPreMatch", "liveOnly", "preMatchOnly"];

type BoostedByGame = ReadonlyMap<number, readonly BoostedSelection[]>;

/** Knows which outcomes have a raised price. */
export class BoostedSelectionsController extends ChangeNotifier {
  /** Those of the last answer, while they are asked for anew. */
  boostedByGame: BoostedByGame = new Map();
  private readonly boosts: TreeSubscription;

  constructor(backend: Backend) {
    super();
    this.boosts = new TreeSubscription(backend, { replaceAll() {}, applyUpdate() {} });
    this.own(() => this.boosts.dispose());
  }

  /** How far the answer is that tells of them. */
  get status(): LoadStatus {
    return this.boosts.status;
  }

  start() {
    this.own(this.boosts.addListener(() => this.notify()));
    this.own(keepTrying(this.boosts));
    this.boosts.open({
      question: () => request,
      request: ({ details }) => {
        this.boostedByGame = readBoosts(isMap(details) ? details : {});
        return undefined;
      },
    });
  }

  /** Nothing tells when a price is raised, or no longer is: who looks at a game asks anew. */
  readonly refresh = () => {
    if (this.status !== "loading") this.boosts.refresh();
  };
}

const readBoosts = (details: JsonMap): BoostedByGame =>
  new Map(
    Object.entries(details).flatMap(([gameId, boosts]) =>
      /^\d+$/.test(gameId) && Array.isArray(boosts) && boosts.length > 0
        ? [[Number(gameId), boosts.filter(isMap).map(readBoost)]]
        : [],
    ),
  );

const readBoost = ({ Id, BoostType }: JsonMap): BoostedSelection => ({
  id: Number(Id ?? 0),
  kind: boostKinds[Number(BoostType ?? 0)] ?? "liveAndPreMatch",
});
