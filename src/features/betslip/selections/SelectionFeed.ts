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

/** Keeps a picked outcome current. It notifies when the selection has changed. */
export class SelectionFeed extends ChangeNotifier implements SubscribedTree {
  private readonly subscription: TreeSubscription;
  private tree: JsonObject = {};
  /** As the tree has it. */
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
    // The bet builder makes up outcomes of its own: nobody else knows their price.
    if (this.selection.eventType === "fake") return;
    this.own(() => this.subscription.dispose());
    this.own(this.subscription.addListener(() => this.onStatus()));
    this.subscription.open(() => buildEventSubscriptionRequest(this.selection));
  }

  /** The player has accepted this price. */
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

  /** There is no such outcome, and there won't be; or the player has seen neither its name nor a price. */
  get isGone(): boolean {
    const { selection, subscription } = this;
    const isUnseen = selection.name === undefined && selectionOdds(selection) === undefined;
    return selection.broken && (isUnseen || !subscription.isFollowing);
  }

  /** Here, so that data that make no sense are asked for anew: the price would stand still. */
  private read() {
    this.latest = readEventTree(this.tree, this.selection);
  }

  private onStatus() {
    const { status } = this.subscription;
    if (status === "loaded") {
      // A multiple of the day is followed, too, but nobody has picked its outcomes.
      const isNewPick = !this.selection.isLoaded && this.selection.pickId > 0;
      this.selection = this.latest;
      if (isNewPick && !this.isGone) trackSelectionAdded(this.selection);
      this.notify();
    }
    // An error is no verdict on the outcome: it stays in the slip, and is asked for again.
    const retry = status === "error" && after(retryDelay, () => this.subscription.refresh());
    this.own(retry || (() => {}), "retry");
  }
}

type Place = Pick<BetslipSelection, "eventId" | "gameId" | "marketId">;

/** One outcome, with what the slip shows and needs of its market and game. */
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
      event: ["id", "price", "base", "name", "type", "ew_allowed", "sp_enabled"],
    },
    where: {
      game: { id: gameId },
      event: { id: eventId },
      ...(marketId !== undefined && { market: { id: marketId } }),
    },
  },
  rid: `${eventId}`,
});
