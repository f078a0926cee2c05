import type { AlertSystemAction } from "@/core/feedback/showAlert";
import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";

interface Texts {
  readonly title: string;
  readonly text: string;
  /** Leads to the terms themselves. */
  readonly link: string;
  readonly agree: string;
}

/** True when the player agrees. Whoever reads the terms first is asked again afterwards. */
export async function askToAcceptTerms(
  texts: Texts,
  disagree?: AlertSystemAction,
): Promise<boolean> {
  let isReading = false;
  const agrees = await showAppAlertDialog(translate(texts.title), {
    subtitle: translate(texts.text),
    answers: [
      { label: translate(texts.agree), style: "constructive", isYes: true },
      {
        label: translate(texts.link),
        style: "ok",
        onPressed: () => {
          isReading = true;
        },
      },
      ...(disagree ? [disagree] : []),
    ],
  });
  if (!isReading) return agrees;
  const playerId = currentUserId();
  await openPage("InformationPage", { kind: "termsAndConditions" });
  if (playerId !== currentUserId()) return false;
  return askToAcceptTerms(texts, disagree);
}
