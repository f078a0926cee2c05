import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import { teamRowHeight } from "./TeamRows";

interface Props {
  readonly home: string;
  readonly away?: string;
  /** The height of the rows beside the scores. */
  readonly rowHeight?: number;
}

/** The current score, one team above the other. Renders nothing without a score. */
export function ScoreBox({ home, away, rowHeight = teamRowHeight }: Props) {
  const colors = useAppTheme();
  if (!home) return null;
  return (
    <View style={[styles.box, { backgroundColor: colors.scoreFill }]}>
      <Score text={home} height={rowHeight} />
      {away ? <Score text={away} height={rowHeight} /> : null}
    </View>
  );
}

const Score = ({ text, height }: { readonly text: string; readonly height: number }) => (
  // A fixed height, not a `lineHeight`: that would grow with the system's font size, unlike the rows
  // with the names.
  <View style={[styles.score, { height }]}>
    <AppText
      size="title"
      weight={500}
      color="scoreText"
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
    >
      {text}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  box: { minWidth: 44, paddingHorizontal: 8, borderRadius: 5, alignSelf: "flex-end" },
  score: { alignItems: "center", justifyContent: "center" },
});
