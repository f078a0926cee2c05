import {
  Fragment,
  memo,
  startTransition,
  useContext,
  useDeferredValue,
  useEffect,
  useMemo,
  useState,
} from "react";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { MainTab } from "@/core/config/mainTabs";
import { calendarNames } from "@/core/formats/calendarNames";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { renderQueue } from "@/core/state/RenderQueue";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { after } from "@/core/time/timers";
import { BetslipBottomBar } from "@/features/betslip/components/BetslipBottomBar";
import { MainChatFab } from "@/features/chat/components/MainChatFab";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { OnboardingPageWrapper } from "@/features/onboarding/components/OnboardingPageWrapper";
import { KeepAliveView } from "@/page_frame/KeepAliveView";
import { PageHost, usePreloadedPages } from "@/page_frame/PageHost";
import { MainTabAppBar } from "./MainTabAppBar";
import { mainTabRows } from "./mainTabRows";

/**
 * The betslip's pages. They're preloaded with those of the tabs, since a tap on a price may open them.
 */
const slipPages = ["ExpandedCouponPage", "ExpandedSingleWidget"] as const;

/** In ms. */
const longestWait = 3000;

/** The pages of the main tabs. Each mounts when the player first goes there, and stays mounted. */
export function MainTabPages() {
  const tabs = useNotifier(mainTabs, ({ tabs }) => tabs);
  const current = useNotifier(mainTabs, ({ current }) => current);
  const [visited, setVisited] = useState<readonly MainTab[]>([current]);
  if (!visited.includes(current)) setVisited([...visited, current]);
  const insets = useContext(SafeAreaInsetsContext);
  // The tab bar below them already keeps clear of the phone's lower edge.
  const pageInsets = useMemo(() => insets && { ...insets, bottom: 0 }, [insets]);
  usePreloadedPages(
    useMemo(() => [...tabs.map((tab) => mainTabRows[tab].page), ...slipPages], [tabs]),
  );
  // The sports page shows its games after a second, even without its buttons. So they load beforehand,
  // but after those of home, if it has any.
  const menus = useController(CmsMenuController);
  const isHomeReady = useController(CmsMenuController, () => menus.isKnown("top"));
  const pause = current !== "top" || isHomeReady ? 0 : longestWait;
  useEffect(() => after(pause, () => menus.loadAhead("sport")), [menus, pause]);
  // Fills the cache: phones take a while to name days and months, and would hold up the first page with
  // a date.
  useEffect(() => after(1000, calendarNames), []);
  return (
    <SafeAreaInsetsContext value={pageInsets}>
      {/* Where the betslip is one of the tabs, it needs no bar. */}
      <BetslipBottomBar hasBar={!tabs.includes("coupon")}>
        {/* The betslip has its own buttons where the chat's would float. */}
        <MainChatFab place="main_navigation" isHidden={current === "coupon"}>
          {[...new Set(tabs)].map(
            (tab) =>
              visited.includes(tab) && (
                <KeepAliveTab key={tab} tab={tab} isShown={tab === current} />
              ),
          )}
        </MainChatFab>
      </BetslipBottomBar>
    </SafeAreaInsetsContext>
  );
}

interface TabProps {
  readonly tab: MainTab;
  readonly isShown: boolean;
}

const stay = () => undefined;

const KeepAliveTab = memo(function KeepAliveTab({ tab, isShown }: TabProps) {
  const { page, bar } = mainTabRows[tab];
  const revision = useRevisionWhenHidden(isShown);
  const content = useMemo(() => {
    const appBar = bar && <MainTabAppBar tab={tab} />;
    const host = <PageHost kind="tab" params={{ name: page }} goBack={stay} />;
    if (tab === "top") {
      return (
        <OnboardingPageWrapper key={revision} appBar={appBar}>
          {host}
        </OnboardingPageWrapper>
      );
    }
    return (
      <Fragment key={revision}>
        {appBar}
        {host}
      </Fragment>
    );
  }, [tab, page, bar, revision]);
  // The tab bar responds to the tap at once; a page that renders slowly follows, deferred.
  return <KeepAliveView isShown={isShown}>{useDeferredValue(content, null)}</KeepAliveView>;
});

/**
 * Returns the revision of the site's feature switches with which a tab renders. When a login changes
 * them, a visible tab waits until it's hidden; only components that read their own switch, such as the
 * casino's rows, change at once.
 */
function useRevisionWhenHidden(isShown: boolean): number {
  const latest = useNotifier(mainTabs, ({ revision }) => revision);
  const [rendered, setRendered] = useState(latest);
  const isDue = !isShown && rendered !== latest;
  useEffect(() => {
    if (!isDue) return;
    return renderQueue.enqueue(() => startTransition(() => setRendered(latest)));
  }, [isDue, latest]);
  return rendered;
}
