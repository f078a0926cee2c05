import { betslipValues } from "@/core/brand/betslipValues";
import { translate } from "@/core/localization/translate";
import { openSportLiveTab } from "@/core/navigation/mainTabOpeners";

/** With some brands, the way on for who finds no bet. */
export const inviteToLiveGames = () =>
  betslipValues.invitesToLiveGames
    ? { text: translate("DUD_HISTORY.EMPTY_STATE.LIVE_BUTTON"), onTap: openSportLiveTab }
    : undefined;
