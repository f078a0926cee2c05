/*
 * Connects the odds format of UserSettingsController to OptionsPage, which calls setOddsFormat
 * once a choice is confirmed. It sets neither isForPlayers nor info, so guests can use the page
 * too and no notice is shown.
 */
import { oddsFormatOptions } from "@/core/formats/oddsFormatOptions";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { OptionsPage } from "../components/OptionsPage";
import { UserSettingsController } from "../UserSettingsController";

/** Lets players choose the odds format. */
export function OddsFormatSettingsPage() {
  const controller = useController(UserSettingsController);
  const { oddsFormat } = useController(UserSettingsController, ({ settings }) => settings);
  return (
    <OptionsPage
      title={translate("SETTINGS.ODDS_FORMAT.TITLE")}
      options={oddsFormatOptions}
      current={oddsFormat}
      onSave={(code) => controller.setOddsFormat(code)}
      successText={translate("SETTINGS.ODDS_FORMAT.SAVE_SUCCESS")}
    />
  );
}
