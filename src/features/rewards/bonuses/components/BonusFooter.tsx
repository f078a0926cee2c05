import { translate } from "@/core/localization/translate";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import type { Bonus } from "../Bonus";
import { bonusCardItem } from "../BonusCardItem";
import type { BonusPlace } from "../bonusEvents";
import { BonusDepositButton, ClaimBonusButton, FreeDudCashOutButton } from "./bonusActions";

interface Props {
  readonly bonus: Bonus;
  readonly seen: BonusPlace;
}

/** What comes next with a bonus, on its own page; nothing where there is nothing to do. */
export function BonusFooter({ bonus, seen }: Props) {
  const { canClaim, canCashOut, needsDeposit } = bonusCardItem(bonus);
  if (!canClaim && !canCashOut && !needsDeposit) return null;
  // A free bet can't be given up.
  const caption = canClaim && bonus.type !== "freeDud" && translate("BONUSES.BONUS_PAGE.NO_RISK");
  return (
    <PageFooter caption={caption || undefined}>
      {canCashOut && <FreeDudCashOutButton bonus={bonus} seen={seen} />}
      {needsDeposit && <BonusDepositButton style="primary" />}
      {canClaim && <ClaimBonusButton bonus={bonus} seen={seen} style="secondary" withAmount />}
    </PageFooter>
  );
}
