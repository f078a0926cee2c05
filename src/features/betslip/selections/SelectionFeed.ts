import type { Backend } from "@/core/backend/Backend";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { type SubscribedTree, TreeSubscription } from "@/core/backend/TreeSubscription";
import { mergeSubscriptionDelta } from "@/core/sport/mergeSubscriptionDelta";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import { type BetslipSelection, selectionOdds } from "../BetslipSelection";
import { trackSelectionAdded } from "../placement/betslipEvents";
import { readEventTree } from "./readEventTree";

const retryDelay = 10_000;

/** The subscription for a picked outcome. It notifies when the selection has changed. */
export class SelectionFeed extends ChangeNotifier implements SubscribedTree {
  private readonly subscription: TreeSubscription;
  private tree: JsonObject = {};
  /**
   * The selection as last read from `tree`. It replaces `selection` when the subscription reports that
   * it has loaded.
   */
  private latest: BetslipSelection;

  constructor(
    backend: Backend,
    public selection: BetslipSelection,
  ) {
    super();
    this.latest = selection;
    this.subscription = new TreeSubscription(backend, this);
  }

  start() {
    // Outcomes that the backend has added for the bet builder can't be subscribed to.
    if (this.selection.eventType === "fake") return;
    this.own(() => this.subscription.dispose());
    this.own(this.subscription.addListener(() => this.onStatus()));
    this.subscription.open(() => buildEventSubscriptionRequest(this.selection));
  }

  /** Call it when the player has accepted this price. */
  accept(price: BetslipSelection["price"]) {
    this.selection = { ...this.selection, price };
  }

  replaceAll(tree: JsonObject) {
    this.tree = tree;
    this.read();
  }

  applyUpdate(delta: JsonObject) {
    mergeSubscriptionDelta(this.tree, delta);
    this.read();
  }

  /**
   * Whether to remove the outcome from the slip: it no longer exists, or it's suspended and there is
   * neither a name nor a price to show.
   */
  get isGone(): boolean {
    const { selection, subscription } = this;
    const isUnseen = selection.name === undefined && selectionOdds(selection) === undefined;
    return selection.broken && (isUnseen || !subscription.isFollowing);
  }

  /**
   * Called within `replaceAll` and `applyUpdate`, so that unreadable data make the subscription reload.
   * Otherwise the price would stay stale.
   */
  private read() {
    this.latest = readEventTree(this.tree, this.selection);
  }

  private onStatus() {
    const { status } = this.subscription;
    if (status === "loaded") {
      // Analytics only count outcomes that the player has picked, not those of multiples of the day
      // (`pickId` 0).
      const isNewPick = !this.selection.isLoaded && this.selection.pickId > 0;
      this.selection = this.latest;
      if (isNewPick && !this.isGone) trackSelectionAdded(this.selection);
      this.notify();
    }
    // On an error, the outcome stays in the slip, and the subscription retries.
    const retry = status === "error" && after(retryDelay, () => this.subscription.refresh());
    this.own(retry || (() => {}), "retry");
  }
}

type Place = Pick<BetslipSelection, "eventId" | "gameId" | "marketId">;

/** Subscribes to one outcome with the data of its market and game that the slip needs. */
const buildEventSubscriptionRequest = ({ eventId, gameId, marketId }: Place): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: {
      sport: ["id"],
      competition: ["id"],
      game: [
        "id",
        "is_live",
        "team1_name",
        "team2_name",
        "team1_id",
        "team2_id",
        "is_blocked",
        "express_min_len",
        "_parent_id",
        "start_ts",
      ],
      market: ["id", "name", "express_id", "type", "extra_info", "prematch_express_id"],
      event: ["id", "price", "base", "name", "type", "ew_allowed", "sp_enabled", "nonrunner"],
    },
    where: {
      game: { id: gameId },
      event: { id: eventId },
      ...(marketId !== undefined && { market: { id: marketId } }),
    },
  },
  rid: `${eventId}`,
});
