import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { openMainTab } from "@/core/navigation/mainTabOpeners";
import { navigationValues } from "@/core/navigation/navigationValues";
import { tryToRead } from "@/core/parsing/readLenient";
import { BetslipPart } from "../BetslipPart";
import type { TappedOutcome } from "../BetslipSelection";

/** Loads outcomes into the slip that another player has picked. */
export class SlipFiller extends BetslipPart {
  isLoading = false;

  /** Sends a request. Shows an alert if no answer arrives, or an unreadable one. */
  request(command: Command, onAnswer: (answer: CustomCorvexAnswer) => void) {
    const dispose = this.betslip.backend.request(command, (outcome) => {
      this.setLoading(false);
      if (outcome.status === "lost") return refuse(translate("LOADING.ERROR_TEXT"));
      const { status, answer } = outcome;
      if (status !== "answered") return refuse(answer.errorText);
      const read = () => {
        onAnswer(answer);
        return true;
      };
      if (!tryToRead(read, command.command)) refuse(translate("LOADING.ERROR_TEXT"));
    });
    this.own(dispose, "request");
    this.setLoading(true);
  }

  /**
   * Adds the outcomes to the slip, or replaces its content with them. Returns false if the player may
   * not bet, or the content is being bet on: they've been told.
   */
  fill(outcomes: readonly TappedOutcome[], replaces: boolean): boolean {
    const { betslip } = this;
    if (!betslip.mayBet() || (replaces && !betslip.mayRemove())) return false;
    if (replaces) betslip.clearAll();
    // Stops when the slip is full.
    outcomes.every((outcome) => betslip.addSelection(outcome));
    // Ends quick bet: with it on, the next tap would place a bet instead of adding to these outcomes.
    betslip.sheet.collapse();
    return true;
  }

  showSlip() {
    navigationValues.setValue("betslipIndex", { index: 0 });
    if (mainTabs.tabs.includes("coupon")) openMainTab("coupon");
    else this.betslip.sheet.open();
  }

  private setLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    this.notify();
  }
}

/** Shows an alert with the reason why the bets can't be loaded. */
export const refuse = (subtitle: string) =>
  showAlert(translate("DUD_BOOKING.ERROR_ALERT.TITLE"), { style: "destructive", subtitle });
