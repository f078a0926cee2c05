import { useEffect } from "react";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useIsOnTop } from "@/page_frame/useIsOnTop";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { NftRewardsWithdrawController } from "../NftRewardsWithdrawController";

/** The way to have points paid out. */
export function NftPayoutButton() {
  const { payout } = useController(NftRewardsWithdrawController);
  const isOpening = useController(NftRewardsWithdrawController, () => payout.isOpening);
  const isOnTop = useIsOnTop();
  // Nothing opens over a page to which the player has gone meanwhile.
  useEffect(() => (isOnTop ? payout.stopOpening : undefined), [isOnTop, payout]);
  return (
    <CustomButton
      style="grey"
      text={translate("WITHDRAW.BUTTON")}
      isLoading={isOpening}
      onTap={() => payout.requestPayoutOptions()}
    />
  );
}
