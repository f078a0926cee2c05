import { StyleSheet, View } from "react-native";
import type { MarketModel } from "@/core/sport/MarketModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import { eachWayTermsText, hasExtraPlaces } from "../eachWayTerms";
import { ExtraPlacesBadge } from "./ExtraPlacesBadge";

interface Props {
  readonly market: MarketModel;
  /** Uses the longer term for "each way", for sports other than racing. */
  readonly isFull?: boolean;
}

/** The each-way terms of a market, if known: how many places pay. */
export function EachWayLine({ market: { eachWayTerms: terms }, isFull }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  const text = eachWayTermsText(terms, isFull);
  if (!text) return null;
  return (
    <View accessible style={[styles.line, { backgroundColor }]}>
      {hasExtraPlaces(terms) && <ExtraPlacesBadge />}
      <AppText size="small" weight={500} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 36,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 4,
  },
  text: { flex: 1 },
});
