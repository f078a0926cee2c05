import { openWebPages } from "../platform/openWebPages";
import { mainTabs } from "./MainTabsService";
import { openRoutes } from "./openPage";

/**
 * Whether the player is in a web page that news mustn't cover, such as a running game or a payment. The
 * poker tables can be a main tab, and then stay open below all other pages.
 */
export const isInWebPage = (): boolean =>
  openWebPages.count > 0 && (openRoutes().length > 1 || mainTabs.current === "poker");
