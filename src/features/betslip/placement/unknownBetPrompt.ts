import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";

/** Shown when an order for a bet got no answer: My bets shows whether the bet was placed. */
export const unknownBetPrompt: UnknownOutcomePrompt = {
  title: "COUPON.DOUBT.TITLE",
  question: "COUPON.DOUBT.QUESTION",
  listName: "COUPON.DOUBT.MY_BETS",
  openList: openMyBetsPage,
};
