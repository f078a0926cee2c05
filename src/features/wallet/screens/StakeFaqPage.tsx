import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { AppText } from "@/ui_kit/text/AppText";

/** Text keys: each letter, with Q for the question and A for the answer. */
const entries = ["F", "S", "T", "E", "W", "P", "L"];

/** What players ask about staking. */
export const StakeFaqPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("STAKE_AND_EARN.FAQ.TITLE")} />
    <ScrollView contentContainerStyle={styles.list}>
      {entries.map((letter) => (
        <View key={letter} style={styles.entry}>
          <AppText size="title" weight={600} role="heading">
            {translate(`STAKE_AND_EARN.FAQ.${letter}Q`)}
          </AppText>
          <AppText>{translate(`STAKE_AND_EARN.FAQ.${letter}A`)}</AppText>
        </View>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { padding: 16, gap: 24 },
  entry: { gap: 4 },
});
