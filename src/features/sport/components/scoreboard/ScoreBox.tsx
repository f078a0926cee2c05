import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import { teamRowHeight } from "./TeamRows";

interface Props {
  readonly home: string;
  readonly away?: string;
  /** Of what stands beside each score. */
  readonly rowHeight?: number;
}

/** The score as it stands, the teams below each other. Without a score there is no box. */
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
  // Not a line of this height: lines grow with the system's text size, the names' rows don't.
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
