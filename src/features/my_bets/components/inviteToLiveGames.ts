import { betslipValues } from "@/core/brand/betslipValues";
import { translate } from "@/core/localization/translate";
import { openSportLiveTab } from "@/core/navigation/mainTabOpeners";

/** With some brands, a button to live games for players without bets. */
export const inviteToLiveGames = () =>
  betslipValues.invitesToLiveGames
    ? { text: translate("DUD_HISTORY.EMPTY_STATE.LIVE_BUTTON"), onTap: openSportLiveTab }
    : undefined;
