/*
 * Frames the status and the order history as two tabs under an app bar, inside PlayersOnly. It
 * holds no state: PageTabs keeps the selected index, and the tabs read their data from the
 * controller. `place` goes through PageTabs to the selected tab.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LoyaltyStatusTab } from "../components/LoyaltyStatusTab";
import { PageTabs } from "../components/PageTabs";
import { ShopOrderHistoryTab } from "../components/ShopOrderHistoryTab";

/**
 * Kept outside the component because PageTabs needs the same array on each render. The first entry
 * is the one that opens, as no `first` is passed.
 */
const tabs = [
  { id: 0, title: "LOYALTY_PROGRAM.APP_BAR.MAIN", Content: LoyaltyStatusTab },
  { id: 1, title: "LOYALTY_PROGRAM.APP_BAR.HISTORY", Content: ShopOrderHistoryTab },
];

/** The loyalty programme in its older form: the player's status, and what they ordered. */
export const LoyaltyProgramPage = ({ arguments: { place } }: PageProps<"LoyaltyProgramPage">) => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("LEFT_DRAWER.LOYALTY_PROGRAM")}
      actions={<AppBarAccountArea kind="casino" />}
    />
    <PlayersOnly>
      <PageTabs tabs={tabs} place={place} />
    </PlayersOnly>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
