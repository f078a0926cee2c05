import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";

/** For all ways to place a bet: My bets shows whether it was placed. */
export const unknownBetPrompt: UnknownOutcomePrompt = {
  title: "COUPON.DOUBT.TITLE",
  question: "COUPON.DOUBT.QUESTION",
  listName: "COUPON.DOUBT.MY_BETS",
  openList: openMyBetsPage,
};
