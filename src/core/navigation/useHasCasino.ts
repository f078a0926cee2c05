import { hasCasino } from "@/core/config/hasCasino";
import { useNotifier } from "@/core/state/useNotifier";
import { mainTabs } from "./MainTabsService";

/** Re-renders when the settings change: they bring new tabs, too. */
export const useHasCasino = (): boolean => useNotifier(mainTabs, hasCasino);
