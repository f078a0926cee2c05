import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { LoyaltyLevelUpAlert } from "./LoyaltyLevelUpAlert";

/** Tells the player of a new level. The result takes it back. */
export const announceLevel = (levelId: number) =>
  showAlert(translate("LEFT_DRAWER.LOYALTY_PROGRAM"), {
    content: <LoyaltyLevelUpAlert levelId={levelId} />,
  });
