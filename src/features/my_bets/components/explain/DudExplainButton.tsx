/*
 * Offers an explanation for a bet with at least one finished game, where the site has this
 * feature. A tap passes the bet's ID and a callback to the explaining object of MyBetsController,
 * and the callback shows the answer in an alert. The ID being explained is shared by the buttons
 * of all cards, so one request disables every one of them: the bet's own button shows a spinner,
 * the others fade.
 */
import { StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import type { DudExplainAnswer } from "../../explain/DudExplainAnswer";
import { MyBetsController } from "../../MyBetsController";
import { DudExplanationSources } from "./DudExplanationSources";

interface Props {
  readonly bet: DudRecord;
}

/** Requests an explanation of the bet's result. Renders nothing before any of its games is over. */
export function DudExplainButton({ bet }: Props) {
  const { explaining } = useController(MyBetsController);
  const { surfaceVariant: backgroundColor } = useAppTheme();
  // Reads the ID itself rather than a yes or no for this bet, since the button must tell three
  // cases apart: no request, one for this bet, and one for another.
  const explainingDudId = useNotifier(explaining, (it) => it.explainingDudId);
  // Must stay below the hooks, because React needs the same hooks to run in each render, and the
  // result can change once a game finishes.
  if (!canExplainDud(bet)) return null;
  const isBusy = explainingDudId === bet.id;
  // While bet 7 is being explained, its button is busy and that of bet 8 waits. Without a request
  // the ID is undefined, and neither applies.
  const waitsForOther = explainingDudId !== undefined && !isBusy;
  return (
    <CustomTapArea
      label={translate("MY_BETS.REASON_BUTTON")}
      hitSlop={10}
      isEnabled={explainingDudId === undefined}
      aria-busy={isBusy || undefined}
      onTap={() => explaining.requestDudExplanation(bet.id, showDudExplanation)}
    >
      <View style={[styles.body, { backgroundColor }, waitsForOther && styles.faded]}>
        <View style={[styles.row, isBusy && styles.hidden]}>
          <AppIcon name="help" size={16} color="iconSecondary" />
          <AppText size="small" maxFontSizeMultiplier={1.2}>
            {translate("MY_BETS.REASON_BUTTON")}
          </AppText>
        </View>
        {isBusy && (
          <View style={styles.spinner}>
            <Spinner size={14} />
          </View>
        )}
      </View>
    </CustomTapArea>
  );
}

/**
 * One finished game is enough, even if others in the same bet are still to be played. A bet
 * without selections never qualifies.
 */
const canExplainDud = ({ selections }: DudRecord) =>
  siteConfig().features.dudExplain && selections.some(({ isMatchFinished }) => isMatchFinished);

/**
 * Defined outside the component, as it needs nothing but the answer and can't depend on a card
 * that is gone by then.
 */
const showDudExplanation = (answer: DudExplainAnswer) =>
  showAlert(translate("MY_BETS.REASON_BUTTON"), {
    content: <DudExplanationSources answer={answer} />,
  });

const styles = StyleSheet.create({
  body: { justifyContent: "center", paddingHorizontal: 8, paddingVertical: 4, borderRadius: 5 },
  faded: { opacity: 0.4 },
  row: { flexDirection: "row", alignItems: "center", gap: 4 },
  // Hides the label while the spinner is shown, but keeps its space, so that the button's width doesn't
  // change.
  hidden: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
