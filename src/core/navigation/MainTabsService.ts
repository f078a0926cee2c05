import type { MainTab } from "@/core/config/mainTabs";
import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const casinoTabs: readonly MainTab[] = ["casino", "slots", "liveCasino"];

/** The tabs at the bottom of the app, and the one that the player looks at. */
export class MainTabsService extends ChangeNotifier {
  tabs: readonly MainTab[] = ["top"];
  current: MainTab = "top";

  /** −1 while a page is shown that has no tab. */
  get currentIndex(): number {
    return this.tabs.indexOf(this.current);
  }

  /** Takes the tabs that the site wants and can have. */
  initPages() {
    const { options, casino } = siteConfig();
    const tabs = options.mainTabs.filter((tab) => casino.enabled || !casinoTabs.includes(tab));
    // A site that names none would leave the player before an empty frame.
    this.tabs = tabs.length > 0 ? tabs : ["top"];
    this.current = this.tabs[options.defaultTabIndex] ?? this.tabs[0] ?? "top";
    this.notify();
  }

  selectTabIndex(index: number) {
    const tab = this.tabs[index];
    if (tab) this.selectTabByKind(tab);
  }

  selectTabByKind(tab: MainTab) {
    this.current = tab;
    this.notify();
  }
}
