/*
 * Puts the bonus history under the main app bar. The list sits inside `PlayersOnly`, so its hooks,
 * including the reload on focus, run only when that component renders its children.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { BonusHistoryList } from "../components/BonusHistoryList";

export const BonusHistoryPage = () => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("BONUSES.TABS.BONUSES_HISTORY")}
      actions={<AppBarAccountArea kind="sport" />}
    />
    <PlayersOnly>
      <BonusHistoryList />
    </PlayersOnly>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
