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

/** The player's orders from the shop, with their status. */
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
    // Orders of the former filter would pass for results of the new one.
    this.list.clear();
    this.list.load();
  }

  /** For an order whose outcome is unknown. Resets the filter, which might hide it. */
  readonly openLatest = () => {
    this.forget();
    openShopOrders();
  };

  forget() {
    this.filter = defaultShopOrderFilter;
    this.list.clear();
  }
}
