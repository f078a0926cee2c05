import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { oddsChangeOptions } from "../changeOptions";
import { OptionsPage } from "../components/OptionsPage";
import { UserSettingsController } from "../UserSettingsController";

/**
 * Lets players choose what happens if the odds of a bet change before it's placed. Guests are asked to
 * log in.
 */
export function OddsChangesSettingsPage() {
  const controller = useController(UserSettingsController);
  const { oddsMode } = useController(UserSettingsController, ({ settings }) => settings);
  return (
    <OptionsPage
      isForPlayers
      title={translate("SETTINGS.DUD_ACCEPTED.TITLE")}
      info={translate("SETTINGS.ODDS_CHANGES.INFO")}
      options={oddsChangeOptions}
      current={oddsMode}
      onSave={(code) => {
        logAnalyticsEvent("dud_coupon_accept_coef_changes");
        controller.setOddsMode(code);
      }}
      successText={translate("SETTINGS.ODDS_FORMAT.SAVE_SUCCESS")}
    />
  );
}
