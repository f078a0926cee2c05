/*
 * Loads the latest wins when the section appears and shows them in a ticker that can be tapped.
 * The outer component decides whether the section is offered, and the inner one does the loading,
 * so a site without the bar sends no request for it.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openCasinoSlotsTab } from "@/core/navigation/mainTabOpeners";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useController } from "@/core/state/useController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { RunningJackpotsController } from "../RunningJackpotsController";
import { RunningJackpotWidget } from "./RunningJackpotWidget";

/** The latest jackpot winners. A tap opens the slots. */
export const RunningJackpotsSection = () =>
  useHasCasino() && siteConfig().jackpot.jackpotBar.enabled ? <RunningJackpots /> : null;

function RunningJackpots() {
  const { load } = useController(RunningJackpotsController);
  const wins = useController(RunningJackpotsController, ({ wins }) => wins);
  // Undefined means that no answer has come yet. A failed first load stores an empty list, so the
  // wait ends then too.
  useSectionWait(wins === undefined);
  // The void drops the promise, because React accepts only a cleanup function or nothing from an
  // effect.
  useEffect(() => void load(), [load]);
  if (!wins?.length) return null;
  const title = translate("JACKPOTS.RUNNING_JACKPOTS.TITLE");
  return (
    <View testID="TopBodyFeaturesManager_RunningJackpotWidget">
      <CustomTapArea
        testID="TopBodyFeaturesManager_RunningJackpotBlinkWell"
        onTap={openCasinoSlotsTab}
      >
        <RunningJackpotWidget
          entries={wins}
          title={title}
          unit={translate("JACKPOT.RUNNING_ROW.POINTS")}
        />
      </CustomTapArea>
    </View>
  );
}
