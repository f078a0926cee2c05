/*
 * Asks the backend why a bet ended as it did and hands the readable answer to the caller's
 * callback. The id of the bet being explained doubles as the lock: it is set once a request is
 * sent and cleared by whatever outcome arrives, or when the player is forgotten. Each change of it
 * notifies the observers.
 */
import type { Command } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { tryToRead } from "@/core/parsing/readLenient";
import { MyBetsPart } from "../MyBetsPart";
import { type DudExplainAnswer, readDudExplainAnswer } from "./DudExplainAnswer";

type Show = (answer: DudExplainAnswer) => void;

/** Loads explanations of why a bet was won or lost, one at a time. */
export class DudExplaining extends MyBetsPart {
  explainingDudId: number | undefined;

  /** Calls `show` with the explanation. Does nothing while another one is loading. */
  requestDudExplanation(dudId: number, show: Show) {
    // Only the bet's first selection is explained. An unlisted bet and one without selections both
    // end at the guard below.
    const [selection] = this.myBets.find(dudId)?.selections ?? [];
    if (this.explainingDudId !== undefined || !selection) return;
    const dispose = this.backend.request(buildExplainRequest(selection), (outcome) => {
      // Cleared before the outcome is looked at, so a failed request also frees the loader, and
      // `show` already finds it free.
      this.setExplaining(undefined);
      takeAnswer(outcome, show);
    });
    this.own(dispose, "request");
    this.setExplaining(dudId);
  }

  override forgetPlayer() {
    this.disposeOwned("request");
    // The disposed request is not relied on to clear the id; a leftover one would block the next
    // player's taps.
    this.setExplaining(undefined);
  }

  private setExplaining(dudId: number | undefined) {
    this.explainingDudId = dudId;
    this.notify();
  }
}

function takeAnswer(outcome: RequestOutcome, show: Show) {
  if (outcome.status !== "answered") {
    const isLost = outcome.status === "lost";
    showAlert(isLost ? translate("LOADING.ERROR_TEXT") : outcome.answer.errorText);
    return;
  }
  const details = readJsonPath(outcome.answer, ["details"], "object");
  const answer =
    details && tryToRead(() => readDudExplainAnswer(details, "details"), "explanation");
  // An empty verdict counts as no explanation.
  if (answer?.explanation.verdict) show(answer);
}

const buildExplainRequest = (selection: DudRecordSelection): Command => ({
  command: "dud_explain",
  params: {
    team1_name: selection.team1 ?? "",
    team2_name: selection.team2 ?? "",
    market_type: selection.marketName,
    market_name: selection.marketName,
    selection_name: selection.eventName,
  },
  rid: "DUD_EXPLAIN",
});
