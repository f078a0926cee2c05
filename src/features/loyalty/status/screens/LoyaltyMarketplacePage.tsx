import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LoyaltyV2ExchangeShop } from "../../shop/components/LoyaltyV2ExchangeShop";
import { PageTabs } from "../components/PageTabs";
import { ShopOrderHistoryTab } from "../components/ShopOrderHistoryTab";

const tabs = [
  { id: 0, title: "EXCHANGE.BUTTON.SHOP", Content: LoyaltyV2ExchangeShop },
  { id: 1, title: "EXCHANGE.BUTTON_HISTORY", Content: ShopOrderHistoryTab },
];

/**
 * The shop and the player's orders, as tabs. Sites without the list of orders have no tabs, only the
 * shop. There, the list opens only for players who want to check an order whose outcome is unknown.
 */
export function LoyaltyMarketplacePage({
  arguments: { place, tab },
}: PageProps<"LoyaltyMarketplacePage">) {
  const hasTabs = siteConfig().features.bonuses.loyaltyProgram.exchangeHistory;
  const showsOrders = tab === "orders";
  const title =
    showsOrders && !hasTabs ? "EXCHANGE.BUTTON_HISTORY" : "LOYALTY_PROGRAM.APP_BAR.MARKET_PLACE";
  return (
    <View style={styles.page}>
      <MainAppBar title={translate(title)} actions={<AppBarAccountArea kind="casino" />} />
      <PlayersOnly>
        {hasTabs && <PageTabs tabs={tabs} first={showsOrders ? 1 : 0} place={place} />}
        {!hasTabs &&
          (showsOrders ? <ShopOrderHistoryTab /> : <LoyaltyV2ExchangeShop place={place} />)}
      </PlayersOnly>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
