import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { buildSettings } from "@/core/config/buildSettings";
import { hasCasino } from "@/core/config/hasCasino";
import { hasCasinoLobby } from "@/core/config/hasCasinoLobby";
import type { MainTab } from "@/core/config/mainTabs";
import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const casinoTabs: readonly MainTab[] = ["casino", "slots", "liveCasino"];
const realMoneyTabs: readonly MainTab[] = ["poker", "games", "promotions"];

/** The tabs at the bottom of the app, and the one that the player looks at. */
export class MainTabsService extends ChangeNotifier {
  tabs: readonly MainTab[] = ["top"];
  current: MainTab = "top";
  /** Changes each time a tab is tapped, even the selected one. */
  choices = 0;
  /** Increases when the site's settings change: the tabs' pages then remount. */
  revision = 0;
  private switches = "";
  /**
   * The app has started without a connection: its pages show data that were stored when it was last
   * open.
   */
  showsLastRun = false;

  get currentIndex(): number {
    return this.tabs.indexOf(this.current);
  }

  /**
   * Sets the tabs that the site's settings list, except those whose feature is switched off. `mayStay`
   * keeps the selected tab if it's still among them.
   */
  initPages(mayStay = false) {
    const { options } = siteConfig();
    const missing: readonly MainTab[] = [
      ...(hasCasino() ? [] : casinoTabs),
      ...(hasCasinoLobby() ? [] : ["casino" as const]),
      ...(buildSettings.realMoneyGamingEnabled ? [] : realMoneyTabs),
    ];
    const tabs = options.mainTabs.filter((tab) => !missing.includes(tab));
    // A site that names no tabs would show an empty window.
    this.tabs = tabs.length > 0 ? tabs : ["top"];
    if (!mayStay || !this.tabs.includes(this.current)) {
      this.current = this.tabs[options.defaultTabIndex] ?? this.tabs[0] ?? "top";
    }
    // Compare without `partner`: start-up changes its web host later, which mustn't remount the pages.
    const switches = JSON.stringify({ ...siteConfig(), partner: undefined });
    if (switches !== this.switches) this.revision += 1;
    this.switches = switches;
    this.notify();
  }

  setShowsLastRun(next: boolean) {
    this.showsLastRun = next;
    this.notify();
  }

  selectTabIndex(index: number) {
    const tab = this.tabs[index];
    if (tab) this.selectTabByKind(tab);
  }

  /** Does nothing if this site doesn't have the tab. */
  selectTabByKind(tab: MainTab) {
    if (!this.tabs.includes(tab)) return;
    logAnalyticsEvent("main_menu_click", { category: tab });
    this.choices += 1;
    this.current = tab;
    this.notify();
  }
}

export const mainTabs = new MainTabsService();
