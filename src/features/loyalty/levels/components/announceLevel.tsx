import { showAlert } from "@/core/feedback/showAlert";
import { whenPlayerIsFree } from "@/core/feedback/whenPlayerIsFree";
import { translate } from "@/core/localization/translate";
import type { End } from "@/core/state/End";
import { LoyaltyLevelUpAlert } from "./LoyaltyLevelUpAlert";

/**
 * Tells the player of a new level: after what has become of the bet that brought it. The result takes
 * it back.
 */
export function announceLevel(levelId: number): End {
  let takeBack = whenPlayerIsFree(() => {
    takeBack = showAlert(translate("LEFT_DRAWER.LOYALTY_PROGRAM"), {
      content: <LoyaltyLevelUpAlert levelId={levelId} />,
    });
  });
  return () => takeBack();
}
