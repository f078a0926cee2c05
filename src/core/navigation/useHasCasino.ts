import { hasCasino } from "@/core/config/hasCasino";
import { useNotifier } from "@/core/state/useNotifier";
import { mainTabs } from "./MainTabsService";

/** For what is on the screen when the settings change. They bring new tabs, too. */
export const useHasCasino = (): boolean => useNotifier(mainTabs, hasCasino);
