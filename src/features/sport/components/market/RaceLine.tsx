/*
 * Shows one centred line of details for racing sports and nothing for others. Race info and game
 * fields are read from the page controller separately, then joined to a single text.
 */
import { StyleSheet, View } from "react-native";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import type { GameSubscriptionController } from "../../event/GameSubscriptionController";

/** What is special about a race, where there is anything to say. */
export function RaceLine({ page }: { readonly page: GameSubscriptionController }) {
  const { surface: backgroundColor } = useAppTheme();
  const race = useNotifier(page, ({ raceInfo }) => raceInfo);
  const fields = useNotifier(page, ({ game }) => game?.fields);
  if (!fields || !isRacingSport(fields.sport.id)) return null;
  // Missing and empty parts are dropped before joining, so no bullet is left over: a title "A", no
  // distance and the info "B" give "A • B".
  const text = [race?.title, race?.distanceText, fields.addInfoName].filter(Boolean).join(" • ");
  if (!text) return null;
  return (
    <View style={[styles.line, { backgroundColor }]}>
      <AppText size="caption" style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 8, paddingVertical: 4 },
  text: { textAlign: "center" },
});
