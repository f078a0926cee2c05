/*
 * Turns a pushed settlement into congratulation alerts, one for each winning bet, with the amount
 * won and a button that leads to the player's bets. It keeps no record of what was shown, so
 * passing the same settlement again repeats the alerts.
 */
import type { JsonObject } from "@/core/backend/protocol";
import { dudStatuses } from "@/core/bets/dudStatuses";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger, toNumber } from "@/core/parsing/singleValues";

const textOf = (name: string) => translate(`DUD_SETTLEMENT.CONGRATULATIONS.${name}`);

/**
 * Shows a notice for each bet won. `settlement` holds the bets just settled, by id, as pushed with the
 * player's profile.
 */
export function showDudWins(settlement: JsonObject) {
  for (const bet of Object.values(settlement)) {
    // Entries that aren't objects and bets with another status are skipped without ending the
    // loop.
    if (!isJsonObject(bet) || asInteger(bet.state) !== dudStatuses.won.code) continue;
    const value = toNumber(bet.win_amount);
    showAlert(textOf("TITLE"), {
      result: {
        outcome: "done",
        amount: { caption: translate("COUPON.DUD_CARD.WIN"), value },
      },
      primaryAction: {
        label: textOf("ACTION_MAIN"),
        style: "constructive",
        onPressed: openMyBetsPage,
      },
      lastAction: { label: textOf("ACTION_CANCEL"), style: "cancel" },
    });
  }
}
