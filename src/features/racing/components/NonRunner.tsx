import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";

/** Replaces the prices of a withdrawn runner, with the same height. */
export const NonRunner = () => (
  <View style={styles.place}>
    <AppText weight={600} color="textSecondary" numberOfLines={1}>
      {translate("SPORT.GAME.MARKETS.NON_RUNNER.TITLE")}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  place: { height: 40, alignItems: "center", justifyContent: "center" },
});
