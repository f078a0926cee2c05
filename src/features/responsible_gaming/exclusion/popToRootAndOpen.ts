import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openPage } from "@/core/navigation/openPage";

type NextPage = "AccountClosureReasonsPage" | "UserPage" | "TimeOutPage";

/** Closes all pages above the first one, then opens this one. */
export const popToRootAndOpen = (page: NextPage) => () => {
  closeDrawerAndPopToRoot();
  openPage(page);
};
