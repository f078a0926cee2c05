import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { buildSettings } from "@/core/config/buildSettings";
import { hasCasino } from "@/core/config/hasCasino";
import type { MainTab } from "@/core/config/mainTabs";
import { siteConfig } from "@/core/config/siteConfig";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const casinoTabs: readonly MainTab[] = ["casino", "slots", "liveCasino"];
const realMoneyTabs: readonly MainTab[] = ["poker", "games", "promotions"];

/** The tabs at the bottom of the app, and the one that the player looks at. */
export class MainTabsService extends ChangeNotifier {
  tabs: readonly MainTab[] = ["top"];
  current: MainTab = "top";
  /** Another number at each choice of a tab, be it the one that is open already. */
  choices = 0;
  /** Another number when the site's switches have changed: the pages of the tabs were drawn by the former ones. */
  revision = 0;
  private switches = "";
  /** The app has started without a connection: its pages have what the last run left there. */
  showsLastRun = false;

  get currentIndex(): number {
    return this.tabs.indexOf(this.current);
  }

  /** Takes the tabs that the site wants and can have. Who looks at one of them already may stay there. */
  initPages(mayStay = false) {
    const { options, casino } = siteConfig();
    const hasLobby = casino.pages.slots || casino.pages.liveCasino;
    const missing: readonly MainTab[] = [
      ...(hasCasino() ? [] : casinoTabs),
      ...(hasLobby ? [] : ["casino" as const]),
      ...(buildSettings.realMoneyGamingEnabled ? [] : realMoneyTabs),
    ];
    const tabs = options.mainTabs.filter((tab) => !missing.includes(tab));
    // A site that names none would leave the player before an empty frame.
    this.tabs = tabs.length > 0 ? tabs : ["top"];
    if (!mayStay || !this.tabs.includes(this.current)) {
      this.current = this.tabs[options.defaultTabIndex] ?? this.tabs[0] ?? "top";
    }
    // The partner's host only turns out during the start.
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

  /** A tab that this site doesn't have changes nothing. */
  selectTabByKind(tab: MainTab) {
    if (!this.tabs.includes(tab)) return;
    logAnalyticsEvent("main_menu_click", { category: tab });
    this.choices += 1;
    this.current = tab;
    this.notify();
  }
}

export const mainTabs = new MainTabsService();
