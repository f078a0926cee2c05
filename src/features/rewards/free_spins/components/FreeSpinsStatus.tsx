import { translate } from "@/core/localization/translate";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { BonusStatusChip } from "../../bonuses/components/BonusStatusChip";
import type { FreeSpinBonus } from "../FreeSpinBonus";

/** The status of free spins: claimed or not, or expired. */
export const FreeSpinsStatus = ({ spins }: { readonly spins: FreeSpinBonus }) =>
  spins.isOver ? (
    <StatusLabel kind="expired" text={translate("BONUSES.BONUS_PAGE.EXPIRED")} />
  ) : (
    <BonusStatusChip acceptance={spins.acceptance} kind="freeSpin" />
  );
