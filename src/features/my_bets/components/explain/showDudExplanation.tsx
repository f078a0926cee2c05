/*
 * Opens an alert whose body is the rendered answer, with its verdict and sources, rather than a
 * plain subtitle.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { DudExplainAnswer } from "../../explain/DudExplainAnswer";
import { DudExplanationSources } from "./DudExplanationSources";

export const showDudExplanation = (answer: DudExplainAnswer) =>
  showAlert(translate("MY_BETS.REASON_BUTTON"), {
    content: <DudExplanationSources answer={answer} />,
  });
