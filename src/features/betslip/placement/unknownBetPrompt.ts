import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";

/** For every road to a bet: My bets knows whether it was placed. */
export const unknownBetPrompt: UnknownOutcomePrompt = {
  title: "COUPON.DOUBT.TITLE",
  question: "COUPON.DOUBT.QUESTION",
  listName: "COUPON.DOUBT.MY_BETS",
  openList: openMyBetsPage,
};
