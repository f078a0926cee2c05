/*
 * Shows one icon button on a placed bet, either for repeating or for changing it. A tap only opens
 * an alert; the bet goes into the slip when its primary action is pressed. The mode selects the
 * icon and the alert's texts, and is passed on to `loadDudIntoBetslip`.
 */
import type { DudRecord } from "@/core/bets/DudRecord";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { MyBetsController } from "../../MyBetsController";
import { type DudCardActionMode, loadDudIntoBetslip } from "./loadDudIntoBetslip";

interface Props {
  readonly bet: DudRecord;
  readonly mode: DudCardActionMode;
}

const icons = { repeat: "repeat", edit: "pencil" } as const;

/** Loads a placed bet into the slip. Asks first, since this replaces what is in the slip. */
export function DudCardActions({ bet, mode }: Props) {
  const betslip = useController(BetslipController);
  const myBets = useController(MyBetsController);
  // For mode "edit", `TITLE` gives `MY_BETS.DUD_CARD.EDIT_DUD_ALERT.TITLE`. The cancel button
  // doesn't use this, as both modes share one label.
  const textOf = (name: string) =>
    translate(`MY_BETS.DUD_CARD.${mode.toUpperCase()}_DUD_ALERT.${name}`);
  const load = () => {
    // Runs before the bet is loaded, and only if a filter is set.
    if (myBets.filter) myBets.applyFilter(undefined);
    loadDudIntoBetslip(betslip, bet, mode);
  };
  const ask = () =>
    showAlert(textOf("TITLE"), {
      subtitle: textOf("TEXT"),
      primaryAction: { label: textOf("CONFIRM_BUTTON"), style: "constructive", onPressed: load },
      lastAction: {
        label: translate("MY_BETS.DUD_CARD.REPEAT_DUD_ALERT.CANCEL_BUTTON"),
        style: "cancel",
      },
    });
  return (
    <CustomTapArea label={textOf("TITLE")} hitSlop={12} onTap={ask}>
      <AppIcon name={icons[mode]} size={20} color="iconSecondary" />
    </CustomTapArea>
  );
}
