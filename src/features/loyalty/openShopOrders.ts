import { siteConfig } from "@/core/config/siteConfig";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";

/** What the player has ordered, on the page of the site's programme that lists it. */
export function openShopOrders() {
  const { exchangeHistory } = siteConfig().features.bonuses.loyaltyProgram;
  const page = exchangeHistory ? "LoyaltyMarketplacePage" : "LoyaltyProgramPage";
  closePage(page);
  openPage(page, { place: "shop_order", tab: "orders" });
}
