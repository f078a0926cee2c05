import { showAlert } from "@/core/feedback/showAlert";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { translate } from "@/core/localization/translate";
import type { Disposer } from "@/core/state/Disposer";
import { LoyaltyLevelUpAlert } from "./LoyaltyLevelUpAlert";

/**
 * Tells the player of a new level, after the result of the bet that brought it. Returns a disposer that
 * removes the alert.
 */
export function announceLevel(levelId: number): Disposer {
  let takeBack = whenNoOverlay(() => {
    takeBack = showAlert(translate("LEFT_DRAWER.LOYALTY_PROGRAM"), {
      content: <LoyaltyLevelUpAlert levelId={levelId} />,
    });
  });
  return () => takeBack();
}
