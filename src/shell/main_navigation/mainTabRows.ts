import type { MainTab } from "@/core/config/mainTabs";
import type { PageName } from "@/core/navigation/pages";
import type { IconName } from "@/ui_kit/pictures/AppIcon";

interface MainTabRow {
  readonly page: PageName;
  /** Text key of its name in the bottom bar. */
  readonly title: string;
  readonly icon: IconName;
  /** What the tab's app bar shows. If unset, the page renders an app bar itself. */
  readonly bar?: "logo" | "title" | "live" | "prematch" | "racing" | "casino";
}

const name = (tab: string) => `MAIN_BOTTOM_NAVIGATION_BAR.TABS.${tab}`;

/** What each main tab shows, and how it looks in the bottom bar. */
export const mainTabRows: Readonly<Record<MainTab, MainTabRow>> = {
  top: { page: "HomePage", title: name("TOP"), icon: "home", bar: "logo" },
  live: { page: "LivePage", title: name("LIVE"), icon: "live", bar: "live" },
  prematch: { page: "PrematchPage", title: name("PREMATCH"), icon: "football", bar: "prematch" },
  sport: { page: "SportPage", title: name("GAME"), icon: "otherSports" },
  coupon: { page: "ExpandedCouponPage", title: name("COUPON"), icon: "receipt" },
  poker: { page: "PokerPage", title: name("POKER"), icon: "spade", bar: "casino" },
  casino: { page: "CasinoPage", title: name("CASINO"), icon: "casino" },
  slots: { page: "SlotsPage", title: name("SLOTS"), icon: "slots", bar: "casino" },
  liveCasino: { page: "LiveCasinoPage", title: name("LIVE_CASINO"), icon: "dealer", bar: "casino" },
  racing: { page: "RacingLandingPage", title: name("RACING"), icon: "horseRacing", bar: "racing" },
  games: { page: "GamesPage", title: name("GAMES"), icon: "dice", bar: "casino" },
  promotions: {
    page: "PromotionsPage",
    title: name("PROMOTIONS"),
    icon: "promotions",
    bar: "title",
  },
  dud_history: { page: "MyBetsPage", title: name("DUD_HISTORY"), icon: "receipt", bar: "title" },
};
