/*
 * Turns a reason code into a centred title and text, announced to screen readers as a status.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /**
   * Each code is part of two translation keys, so `NO_MARKETS` needs both
   * `GAME_VIEW.NO_MARKETS_TITLE` and `GAME_VIEW.NO_MARKETS_TEXT`. A new code needs the same pair.
   */
  readonly reason: "BETS_SUSPENDED" | "NO_MARKETS" | "NOT_COMBINABLE" | "OUTDATED" | "RACE_OFF";
}

/** Why no price can be picked, and what happens next. */
export const PricesMessage = ({ reason }: Props) => (
  <View role="status" style={styles.message}>
    <AppText size="headline" weight={700} style={styles.centred}>
      {translate(`GAME_VIEW.${reason}_TITLE`)}
    </AppText>
    <AppText weight={500} color="textSecondary" style={styles.centred}>
      {translate(`GAME_VIEW.${reason}_TEXT`)}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  message: { gap: 4, paddingHorizontal: 16 },
  centred: { textAlign: "center" },
});
