import { showAlert } from "@/core/feedback/showAlert";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { translate } from "@/core/localization/translate";
import { isInWebPage } from "@/core/navigation/isInWebPage";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { openRoutes } from "@/core/navigation/openPage";
import { isKeyboardOpen } from "@/core/platform/isKeyboardOpen";
import type { Disposer } from "@/core/state/Disposer";
import type { BetslipController } from "@/features/betslip/BetslipController";
import { LoyaltyLevelUpAlert } from "./LoyaltyLevelUpAlert";

type Betslip = Pick<BetslipController, "selections">;

/**
 * Tells the player of a new level, after the result of the bet that brought it, and never over a game or
 * while they may be about to bet. Returns a disposer that removes the alert.
 */
export function announceLevel(levelId: number, betslip: Betslip): Disposer {
  const show = () => {
    takeBack = showAlert(translate("LEFT_DRAWER.LOYALTY_PROGRAM"), {
      content: <LoyaltyLevelUpAlert levelId={levelId} />,
    });
  };
  let takeBack = whenNoOverlay(show, { isBusy: () => isInWebPage() || mayBeBetting(betslip) });
  return () => takeBack();
}

/** Stakes are entered on sheets, in the slip's main tab, and on pages with multiples of the day. */
const mayBeBetting = ({ selections }: Betslip): boolean =>
  openRoutes().some(({ name }) => name === "sheet") ||
  (mainTabs.current === "coupon" && selections.length > 0) ||
  isKeyboardOpen();
