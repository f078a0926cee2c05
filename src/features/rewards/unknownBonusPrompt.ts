import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { openPage } from "@/core/navigation/openPage";

/** Shown if the outcome of an order for a bonus is unknown. */
export const unknownBonusPrompt = (order: string, loadAll: () => void): UnknownOutcomePrompt => ({
  title: `BONUSES.DOUBT.${order}`,
  question: `BONUSES.DOUBT.${order}_AGAIN`,
  listName: "BONUSES.DOUBT.MY_BONUSES",
  openList: () => {
    loadAll();
    openPage("BonusesPage");
  },
});
