import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";

/** Opens the player's orders from the shop, in both versions of the loyalty programme. */
export function openShopOrders() {
  closePage("LoyaltyMarketplacePage");
  openPage("LoyaltyMarketplacePage", { place: "shop_order", tab: "orders" });
}
