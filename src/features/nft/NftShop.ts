import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { navigationValues } from "@/core/navigation/navigationValues";
import { openPage } from "@/core/navigation/openPage";
import { asBoolean } from "@/core/parsing/singleValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";
import { type NftPartnerCollection, readNftCollections } from "./NftPartnerCollection";
import {
  buildBuyNftCommand,
  buildMerovaneCollectionsCommand,
  buildVimboCollectionsCommand,
} from "./nftRequests";
import type { NftSource } from "./nftSources";
import type { RewardPoints } from "./RewardPoints";

/**
 * The collections that one partner offers for points, and the player's points at that partner. A
 * collection is bought from the shop that showed it, even if the player has switched tabs since.
 */
export class NftShop extends ChangeNotifier {
  readonly collections: BackendResource<readonly NftPartnerCollection[]>;
  private readonly orders: MoneyRequests<string>;

  constructor(
    backend: Backend,
    private readonly source: NftSource,
    private readonly partnerId: () => number,
    /** Shared by the shops of one partner. */
    readonly rewards: RewardPoints,
  ) {
    super();
    const buildRequest =
      source === "merovane" ? buildMerovaneCollectionsCommand : buildVimboCollectionsCommand;
    const request = () => buildRequest(partnerId());
    this.collections = new BackendResource(backend, request, readNftCollections, []);
    this.orders = new MoneyRequests(backend, {
      title: "NFT_REWARDS.DOUBT.EXCHANGE",
      question: "NFT_REWARDS.DOUBT.EXCHANGE_AGAIN",
      listName: "NFT_REWARDS.DOUBT.POINTS",
      openList: () => this.openPoints(),
    });
    this.include(this.collections, this.orders);
  }

  /**
   * Whether the shop loads the player's points. Merovane's only loads its collections, and shows the
   * points as last loaded.
   */
  private get asksForPoints(): boolean {
    return this.source !== "merovane";
  }

  /** The status of collections and points combined: without either, nothing can be exchanged. */
  get status(): LoadStatus {
    const all = [this.collections.status, ...(this.asksForPoints ? [this.rewards.status] : [])];
    return all.find((status) => status === "error") ?? all.find(isMissing) ?? "loaded";
  }

  get isEmpty(): boolean {
    const lacksPoints = this.asksForPoints && this.rewards.value === undefined;
    return lacksPoints || this.collections.value.length === 0;
  }

  readonly load = () => {
    this.collections.load();
    if (this.asksForPoints) this.rewards.load();
  };

  /** Loads collections and points, and keeps them current until disposed. */
  watch(): Disposer {
    return combineDisposers(
      this.collections.watch(),
      this.asksForPoints ? this.rewards.watch() : undefined,
    );
  }

  isAffordable({ price }: NftPartnerCollection): boolean {
    return this.rewards.value?.amount.gte(price) ?? false;
  }

  isBuying(collection: NftPartnerCollection): boolean {
    return this.orders.isUnderWay(this.idOf(collection));
  }

  /** Asks first: there is no way back. */
  askToBuy(collection: NftPartnerCollection) {
    const { name, price } = collection;
    const closePrompt = showAlert(translate("NFT_REWARDS.SHOW_ALERT.TITLE"), {
      subtitle: translate("NFT_REWARDS.SHOW_ALERT.SUBTITLE", {
        name,
        points: formatExactly(price),
      }),
      primaryAction: {
        label: translate("NFT_REWARDS.BYU_NFT.YES"),
        style: "constructive",
        onPressed: () => this.buyNft(collection),
      },
      lastAction: { label: translate("NFT_REWARDS.BYU_NFT.NO"), style: "cancel" },
    });
    this.own(closePrompt, "prompt");
  }

  buyNft(collection: NftPartnerCollection) {
    const command = buildBuyNftCommand(this.partnerId(), collection);
    const takeOff = this.rewards.beginOrder();
    this.orders.send({ id: this.idOf(collection), subject: collection.name }, command, (outcome) =>
      this.onOutcome(outcome, () => takeOff(collection.price)),
    );
  }

  /** After a logout. */
  clear() {
    this.disposeOwned("prompt");
    this.collections.clear();
  }

  private onOutcome(outcome: OrderOutcome, takeOffPrice: () => void) {
    this.rewards.refresh();
    if (outcome.status === "unknown") return;
    // The service behind the backend reports its refusals in `HasError`, within an accepted answer.
    if (outcome.status !== "accepted" || asBoolean(outcome.answer.data.HasError)) {
      return showRefusal(outcome.answer, "NFT_REWARDS.SHOW_ALERT_ERROR.TITLE");
    }
    takeOffPrice();
    showToast(translate("NFT_REWARDS.TOAST_SUCCESS_TEXT"), { type: "success" });
  }

  /** For an order whose outcome is unknown: the points tell whether the exchange was made. */
  private openPoints() {
    navigationValues.setValue("nftRewardsIndex", { index: this.source === "global" ? 1 : 0 });
    closePage("NftRewardsPage");
    openPage("NftRewardsPage", { place: "nft_rewards" });
  }

  /** Collection ids are only unique within a partner. */
  private idOf = ({ collectionId }: NftPartnerCollection) => `${this.source} ${collectionId}`;
}

const isMissing = (status: LoadStatus) => status !== "loaded";
