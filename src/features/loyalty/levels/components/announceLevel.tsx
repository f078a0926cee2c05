import { showAlert } from "@/core/feedback/showAlert";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { translate } from "@/core/localization/translate";
import type { Disposer } from "@/core/state/Disposer";
import { LoyaltyLevelUpAlert } from "./LoyaltyLevelUpAlert";

/**
 * Tells the player of a new level: after what has become of the bet that brought it. The result takes
 * it back.
 */
export function announceLevel(levelId: number): Disposer {
  let takeBack = whenNoOverlay(() => {
    takeBack = showAlert(translate("LEFT_DRAWER.LOYALTY_PROGRAM"), {
      content: <LoyaltyLevelUpAlert levelId={levelId} />,
    });
  });
  return () => takeBack();
}
