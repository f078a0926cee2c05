/*
 * Asks for consent in a dialog whose link leads to the terms page, and repeats the question after
 * that page until the player answers it or the session's player changes.
 */
import type { AlertSystemAction } from "@/core/feedback/showAlert";
import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";

interface Texts {
  readonly title: string;
  readonly text: string;
  /** Label of the link to the terms. */
  readonly link: string;
  readonly agree: string;
}

/** Resolves with true if the player agrees. After reading the terms, they're asked again. */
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
  // Once the link was pressed, the dialog's result isn't an answer about consent, so it's returned
  // only if the link wasn't used.
  if (!isReading) return agrees;
  // Read before the wait, to compare with the player who is logged in afterwards. If they differ,
  // the result is false and nobody is asked again.
  const playerId = currentUserId();
  await openPage("InformationPage", { kind: "termsAndConditions" });
  if (playerId !== currentUserId()) return false;
  return askToAcceptTerms(texts, disagree);
}
