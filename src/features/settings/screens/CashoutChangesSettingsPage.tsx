/*
 * Connects the cash-out mode of UserSettingsController to OptionsPage, which keeps the selection
 * until the player confirms it; then the code goes to setCashOutMode.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { cashOutChangeOptions } from "../changeOptions";
import { OptionsPage } from "../components/OptionsPage";
import { UserSettingsController } from "../UserSettingsController";

/** Lets players choose what happens if a cash-out offer changes before it's carried out. */
export function CashoutChangesSettingsPage() {
  const controller = useController(UserSettingsController);
  // A code that isn't among cashOutChangeOptions makes the page start on its first option,
  // askAlways. The stored mode stays as it is until the player saves.
  const { cashOutMode } = useController(UserSettingsController, ({ settings }) => settings);
  return (
    <OptionsPage
      title={translate("SETTINGS.CASHOUT_CHANGES.TITLE")}
      info={translate("SETTINGS.CASHOUT_CHANGES.INFO")}
      options={cashOutChangeOptions}
      current={cashOutMode}
      onSave={(code) => controller.setCashOutMode(code)}
      successText={translate("SETTINGS.CASHOUT_CHANGES.SAVE_SUCCESS")}
      actions={<AppBarAccountArea kind="sport" />}
    />
  );
}
