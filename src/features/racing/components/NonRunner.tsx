import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";

/** In place of the prices of a runner that was withdrawn, and as high as they are. */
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
