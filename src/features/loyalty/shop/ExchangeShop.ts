/*
 * Keeps the shop's items, the filter by type and the orders under way. An order starts in
 * `askToOrder`, which shows the price and the player's points; the button there calls
 * `createShopOrder`, which sends the request and reports the outcome as a toast or a refusal.
 * `filteredItems` is derived from the items and `selectedTypes`, so it has to be recomputed
 * whenever either of them changes.
 */
import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { MoneyRequests } from "@/core/backend/MoneyRequests";
import type { Command } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import { HttpResource } from "@/core/http/HttpResource";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { formatPoints } from "../formatPoints";
import {
  type ExchangeShopItem,
  type ExchangeShopItemType,
  fetchExchangeShopItems,
} from "./ExchangeShopItem";
import { logLoyaltyPopupError, logLoyaltyPopupSuccess, trackExchangeGetClick } from "./shopEvents";

const prompt = {
  title: "LOYALTY_PROGRAM.DOUBT.ORDER",
  question: "LOYALTY_PROGRAM.DOUBT.ORDER_AGAIN",
  listName: "LOYALTY_PROGRAM.DOUBT.ORDERS",
};

/**
 * Each order is for one piece of one item. The time is read when the request is built, so build it
 * at the moment of ordering and don't keep it for later.
 */
const buildCreateShopOrderRequest = (itemId: string): Command => ({
  command: "create_shop_order",
  params: { created_ts: Date.now(), shop_order_items: [{ item_id: itemId, count: 1 }] },
  rid: "CREATE_SHOP_ORDER",
});

/**
 * Stands for "no filter". It contains "all" because `hasActiveShopFilter` looks for that very
 * entry.
 */
const everything: ReadonlySet<ExchangeShopItemType> = new Set(["all"]);

/** The shop where players spend their points. */
export class ExchangeShop extends ChangeNotifier {
  readonly items: HttpResource<readonly ExchangeShopItem[]>;
  selectedTypes = everything;
  /** The items of the selected types. */
  filteredItems: readonly ExchangeShopItem[] = [];
  private readonly orders: MoneyRequests<string>;

  constructor(
    backend: Backend,
    /** `points`: what the player can spend. */
    private readonly purse: { readonly points: Decimal },
    /** Shows what the player has ordered. */
    openList: () => void,
    /** Called after each order, also if its outcome is unknown. */
    private readonly onOrdered: () => void,
  ) {
    super();
    this.items = new HttpResource<readonly ExchangeShopItem[]>(
      fetchExchangeShopItems,
      [],
      "exchange shop",
    );
    this.orders = new MoneyRequests(backend, { ...prompt, openList });
    // `filteredItems` is a stored list, so without this listener it would stay empty after the
    // items have loaded.
    this.own(this.items.addListener(() => this.filter()));
    this.include(this.items, this.orders);
  }

  get hasActiveShopFilter(): boolean {
    return !this.selectedTypes.has("all");
  }

  /** An empty list removes the filter, and so does "all" in it. */
  applyShopFilter(types: readonly ExchangeShopItemType[]) {
    const isNarrow = types.length > 0 && !types.includes("all");
    // A narrowing choice is copied into a new set, so later changes to the caller's array don't
    // affect the filter.
    this.selectedTypes = isNarrow ? new Set(types) : everything;
    this.filter();
    this.notify();
  }

  isUnderWay(itemId: string): boolean {
    return this.orders.isUnderWay(itemId);
  }

  /** Asks first: nobody gets the points back. `place` is where the shop was opened from. */
  askToOrder(item: ExchangeShopItem, place: string) {
    const { title, price } = item;
    const closePrompt = showAlert(
      translate("LOYALTY_PROGRAM. EXCHANGE_SHOP_SHOW_ALERT_TITLE", { title }),
      {
        subtitle: translate("LOYALTY_PROGRAM. EXCHANGE_SHOP_SHOW_ALERT_SUBTITLE", {
          price: formatPoints(price),
          points: formatPoints(this.purse.points),
        }),
        primaryAction: {
          label: translate("LOYALTY_PROGRAM.EXCHANGE_SHOP.BUTTON"),
          style: "constructive",
          // Uses the item that the question was about, even if the list has been reloaded while
          // the alert was open.
          onPressed: () => this.createShopOrder(item, place),
        },
        lastAction: { label: translate("MONEY_REQUEST.CANCEL"), style: "cancel" },
      },
    );
    // The name "prompt" is what `forget` uses to close a question that is still open.
    this.own(closePrompt, "prompt");
    trackExchangeGetClick(place);
  }

  /** Call it directly in the tap handler, so that it orders what the player saw. */
  createShopOrder({ id, title }: Pick<ExchangeShopItem, "id" | "title">, place: string) {
    this.orders.send({ id, subject: title }, buildCreateShopOrderRequest(id), (outcome) => {
      // Comes before the outcome is examined, because points may have been spent even if no clear
      // answer came.
      this.onOrdered();
      // Neither success nor refusal can be claimed here, so neither is shown or logged.
      if (outcome.status === "unknown") return;
      if (outcome.status === "accepted") {
        showToast(translate("LOYALTY_PROGRAM.TOAST_SUCCESS_TEXT"), { type: "success" });
        logLoyaltyPopupSuccess(place);
      } else {
        showRefusal(outcome.answer, "LOYALTY_PROGRAM.SHOW_ALERT.ERROR");
        logLoyaltyPopupError(outcome.answer.errorAnalytics, place);
      }
    });
  }

  /**
   * Closes an open question and drops the filter, which also notifies the listeners. The loaded
   * items stay.
   */
  forget() {
    this.disposeOwned("prompt");
    this.applyShopFilter([]);
  }

  /**
   * Doesn't notify; `applyShopFilter` does that itself after calling it. Items without a type
   * carry "all", which a narrowing filter doesn't contain, so they disappear as soon as one is
   * set: with "casino" selected, only casino items remain.
   */
  private filter() {
    const { value } = this.items;
    this.filteredItems = this.hasActiveShopFilter
      ? value.filter(({ type }) => this.selectedTypes.has(type))
      : value;
  }
}
