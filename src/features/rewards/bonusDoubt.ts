import type { Doubt } from "@/core/backend/MoneyRequest";
import { openPage } from "@/core/navigation/openPage";

/** What players read while nobody knows what has become of an order for a bonus. */
export const bonusDoubt = (order: string, loadAll: () => void): Doubt => ({
  title: `BONUSES.DOUBT.${order}`,
  question: `BONUSES.DOUBT.${order}_AGAIN`,
  listName: "BONUSES.DOUBT.MY_BONUSES",
  openList: () => {
    loadAll();
    openPage("BonusesPage");
  },
});
