import { translate } from "@/core/localization/translate";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import type { Bonus } from "../Bonus";
import type { CasinoBonusDetails } from "../CasinoBonusDetails";
import { BonusStatusChip } from "./BonusStatusChip";
import { findBonusStatus } from "./findBonusStatus";

interface Props {
  readonly bonus: Bonus;
  /** Only if they belong to this bonus. */
  readonly details?: CasinoBonusDetails;
}

/** How far the player is with a bonus. */
export function BonusStatus({ bonus, details }: Props) {
  const status = findBonusStatus(bonus, details);
  if (!status) return <BonusStatusChip acceptance={bonus.acceptance} kind="casino" />;
  return <StatusLabel kind={status.kind} text={translate(`BONUSES.BONUS_PAGE.${status.text}`)} />;
}
