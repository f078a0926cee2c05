/*
 * Puts a confirmation between the tap and the join: `join` runs only from the alert's primary
 * button, and cancelling does nothing more.
 */
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { formatTournamentAmount } from "./formatTournamentAmount";
import type { Tournament } from "./Tournament";

/** Asks the player to confirm the price, then joins. */
export function askToJoin(tournament: Tournament, join: () => void) {
  const title = translate("TOURNAMENTS.CONFIRM_ALERT.TITLE");
  // The title is the same for every tournament, so while one such question is queued, a further
  // tap is ignored, even for another tournament.
  if (alertQueue.alerts.some((alert) => alert.title === title)) return;
  const sum = formatTournamentAmount(tournament.registrationAmount, tournament);
  const isFree = tournament.registrationAmount.isZero();
  showAlert(title, {
    subtitle: translate(`TOURNAMENTS.CONFIRM_ALERT.${isFree ? "FREE" : "SUBTITLE"}`, {
      sum,
      currency: "",
    }),
    primaryAction: {
      label: translate(`TOURNAMENTS.CONFIRM_ALERT.${isFree ? "CONFIRM" : "PAY"}_BUTTON`, { sum }),
      style: "constructive",
      onPressed: join,
    },
    lastAction: { label: translate("TOURNAMENTS.CONFIRM_ALERT.CANCEL_BUTTON"), style: "cancel" },
  });
}
