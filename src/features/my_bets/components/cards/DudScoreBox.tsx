/*
 * Shows a box with a selection's live score, its result or both. If the game is over but has no
 * result yet, a spinner takes the result's place while the controller is loading scores. When
 * there is nothing to show, the box is left out entirely.
 */
import { StyleSheet, View } from "react-native";
import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { MyBetsController } from "../../MyBetsController";
import { isGameOver, placedScore } from "./placedTexts";

/** The current score of a selection's game, or its result. Renders nothing before the game. */
export function DudScoreBox({ selection }: { readonly selection: DudRecordSelection }) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const { live, result } = placedScore(selection);
  const isMissing = isGameOver(selection) && !result;
  // Gives false for a selection that has its result or whose game isn't over, so loading scores
  // for other bets shows no spinner here.
  const isLoading = useController(MyBetsController, (it) => isMissing && it.isLoadingScores);
  // Also the case for a finished game whose result is still missing after loading has ended,
  // unless there is a live score. It has to stay below the hooks.
  if (!live && !result && !isLoading) return null;
  return (
    <View style={[styles.box, { backgroundColor }]}>
      {live && <Line label={translate("COUPON.DUD_CARD.SCORE")} score={live} />}
      {isLoading && <Spinner size={16} />}
      {result && <Line label={translate("COUPON.DUD_CARD.RESULT")} score={result} />}
    </View>
  );
}

/**
 * The two spaces are a string, since JSX drops the whitespace around line breaks. Only the score
 * is kept left to right; the label follows the language.
 */
function Line({ label, score }: { readonly label: string; readonly score: string }) {
  const leftToRight = useLeftToRight();
  return (
    <AppText size="small" color="textSecondary">
      {label}
      {"  "}
      <AppText size="small" weight={600}>
        {leftToRight(score)}
      </AppText>
    </AppText>
  );
}

const styles = StyleSheet.create({
  box: { gap: 4, alignItems: "flex-start", marginVertical: 4, padding: 8, borderRadius: 5 },
});
