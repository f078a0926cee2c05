import { translate } from "@/core/localization/translate";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { BonusStatusChip } from "../../bonuses/components/BonusStatusChip";
import type { FreeSpinBonus } from "../FreeSpinBonus";

/** Whether the player has claimed them yet, or seems to come too late for them. */
export const FreeSpinsStatus = ({ spins }: { readonly spins: FreeSpinBonus }) =>
  spins.isOver ? (
    <StatusLabel kind="expired" text={translate("BONUSES.BONUS_PAGE.EXPIRED")} />
  ) : (
    <BonusStatusChip acceptance={spins.acceptance} kind="freeSpin" />
  );
