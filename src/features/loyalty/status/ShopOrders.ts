import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { openShopOrders } from "../openShopOrders";
import { readShopOrders, type ShopOrder } from "./ShopOrder";
import {
  buildGetShopOrdersRequest,
  defaultShopOrderFilter,
  type ShopOrderFilter,
} from "./ShopOrderFilter";

/** What the player has ordered in the shop, and what has become of it. */
export class ShopOrders extends ChangeNotifier {
  filter = defaultShopOrderFilter;
  readonly list: BackendResource<readonly ShopOrder[]>;

  constructor(backend: Backend) {
    super();
    this.list = new BackendResource<readonly ShopOrder[]>(
      backend,
      () => buildGetShopOrdersRequest(this.filter),
      readShopOrders,
      [],
    );
    this.include(this.list);
  }

  applyShopOrderFilter(filter: ShopOrderFilter) {
    this.filter = filter;
    // They would pass for what the player has asked for.
    this.list.clear();
    this.list.load();
  }

  /** For whoever wants to know what has become of an order: the filter might leave it out. */
  readonly openLatest = () => {
    this.forget();
    openShopOrders();
  };

  forget() {
    this.filter = defaultShopOrderFilter;
    this.list.clear();
  }
}
