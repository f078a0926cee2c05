/*
 * Puts the player's header and menu into one scrolling page and keeps no state of its own. The app
 * bar with its account area stands outside PlayersOnly, so it is drawn whatever that wrapper shows
 * in place of its children.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { UserPageHeader } from "../user_page/components/UserPageHeader";
import { UserPageMenu } from "../user_page/components/UserPageMenu";

/** The player's identity and balance, and the menu of all their pages. */
export const UserPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("USER.TITLE")} actions={<AppBarAccountArea kind="sport" />} />
    <PlayersOnly>
      <ScrollView>
        <UserPageHeader />
        <UserPageMenu />
      </ScrollView>
    </PlayersOnly>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
