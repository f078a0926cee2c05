/*
 * Draws a button that claims free spins after the player has confirmed. A tap hands the spins, the
 * `claim` callback and the formatted amount to `askToClaim`, so nothing is ordered by the tap
 * itself. The order goes through the controller's shared `orders`, which also tell whether the
 * button shows as loading.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton, type CustomButtonStyle } from "@/ui_kit/buttons/CustomButton";
import { BonusesController } from "../../BonusesController";
import { askToClaim } from "../../bonuses/components/askAboutBonus";
import type { FreeSpinBonus } from "../FreeSpinBonus";
import { formatSpins } from "./formatSpins";

interface Props {
  readonly spins: FreeSpinBonus;
  /** Outlined in a list, filled on the spins' own page. */
  readonly style: CustomButtonStyle;
  readonly text?: string;
  /** Called after the player has confirmed. */
  readonly onClaim?: () => void;
}

/** Only for spins that `canClaim`. */
export function ClaimFreeSpinsButton({ spins, style, text, onClaim }: Props) {
  const { orders } = useController(BonusesController);
  const isUnderWay = useController(BonusesController, (it) => it.orders.isUnderWay(spins));
  // The order goes out before `onClaim`, so a page that closes itself there has already started
  // the claim.
  const claim = () => {
    orders.claimFreeSpin(spins);
    onClaim?.();
  };
  return (
    <CustomButton
      style={style}
      text={text ?? translate("BONUSES.BONUS_PAGE.CLAIM_ALERT.BUTTON")}
      isLoading={isUnderWay}
      onTap={() => askToClaim(spins, claim, formatSpins(spins))}
    />
  );
}
