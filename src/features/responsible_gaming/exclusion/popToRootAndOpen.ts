import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openPage } from "@/core/navigation/openPage";

type NextPage = "AccountClosureReasonsPage" | "UserPage" | "TimeOutPage";

/** Opens it in place of all that lies over the first page. */
export const popToRootAndOpen = (page: NextPage) => () => {
  closeDrawerAndPopToRoot();
  openPage(page);
};
