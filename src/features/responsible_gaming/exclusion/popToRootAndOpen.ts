import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openPage } from "@/core/navigation/openPage";

type NextPage = "AccountClosureReasonsPage" | "UserPage" | "TimeOutPage";

/** Returns a function that closes all pages above the first one, then opens `page`. */
export const popToRootAndOpen = (page: NextPage) => () => {
  closeDrawerAndPopToRoot();
  openPage(page);
};
