import type { UnknownOutcomePrompt } from "@/core/backend/MoneyRequest";
import { openPage } from "@/core/navigation/openPage";

/** What players read when an order for a bonus got no answer. */
export const unknownBonusPrompt = (order: string, loadAll: () => void): UnknownOutcomePrompt => ({
  title: `BONUSES.DOUBT.${order}`,
  question: `BONUSES.DOUBT.${order}_AGAIN`,
  listName: "BONUSES.DOUBT.MY_BONUSES",
  openList: () => {
    loadAll();
    openPage("BonusesPage");
  },
});
