/*
 * Gives the shop a page with a title and the account area. The place arrives as a page argument
 * and goes unchanged through LoyaltyV2ExchangeShop to the cards, which pass it on with an order.
 * The app bar stands outside PlayersOnly, so that wrapper governs the shop alone.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LoyaltyV2ExchangeShop } from "../components/LoyaltyV2ExchangeShop";

/** The shop on a page of its own, opened from the player's points or by a link. */
export const LoyaltyExchangeShopPage = ({
  arguments: { place },
}: PageProps<"LoyaltyExchangeShopPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("LOYALTY_PROGRAM.BUTTON.SHOP")}
      actions={<AppBarAccountArea kind="casino" />}
    />
    <PlayersOnly>
      <LoyaltyV2ExchangeShop place={place} />
    </PlayersOnly>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
