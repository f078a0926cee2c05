import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";

/** What the player has ordered, whichever programme the site has. */
export function openShopOrders() {
  closePage("LoyaltyMarketplacePage");
  openPage("LoyaltyMarketplacePage", { place: "shop_order", tab: "orders" });
}
