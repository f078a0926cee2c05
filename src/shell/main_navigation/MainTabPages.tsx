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
import { useNotifier } from "@/core/state/useNotifier";
import { after } from "@/core/time/timers";
import { BetslipBottomBar } from "@/features/betslip/components/BetslipBottomBar";
import { MainChatFab } from "@/features/chat/components/MainChatFab";
import { OnboardingPageWrapper } from "@/features/onboarding/components/OnboardingPageWrapper";
import { KeepAliveView } from "@/page_frame/KeepAliveView";
import { PageHost, usePreloadedPages } from "@/page_frame/PageHost";
import { MainTabAppBar } from "./MainTabAppBar";
import { mainTabRows } from "./mainTabRows";

/** A tap on a price may open them. */
const slipPages = ["ExpandedCouponPage", "ExpandedSingleWidget"] as const;

/** The pages of the main tabs, each drawn when the player first comes there and kept from then on. */
export function MainTabPages() {
  const tabs = useNotifier(mainTabs, ({ tabs }) => tabs);
  const current = useNotifier(mainTabs, ({ current }) => current);
  const [visited, setVisited] = useState<readonly MainTab[]>([current]);
  if (!visited.includes(current)) setVisited([...visited, current]);
  const insets = useContext(SafeAreaInsetsContext);
  // The bar below keeps clear of the phone's lower edge for them.
  const pageInsets = useMemo(() => insets && { ...insets, bottom: 0 }, [insets]);
  usePreloadedPages(
    useMemo(() => [...tabs.map((tab) => mainTabRows[tab].page), ...slipPages], [tabs]),
  );
  // Phones take a while to tell them, and the first date on a page would wait.
  useEffect(() => after(1000, calendarNames), []);
  return (
    <SafeAreaInsetsContext value={pageInsets}>
      {/* Where the slip is one of the tabs, it needs no bar. */}
      <BetslipBottomBar hasBar={!tabs.includes("coupon")}>
        {/* The slip has its own buttons where the chat's would float. */}
        <MainChatFab place="main_navigation" isHidden={current === "coupon"}>
          {[...new Set(tabs)].map(
            (tab) =>
              visited.includes(tab) && <KeptTab key={tab} tab={tab} isShown={tab === current} />,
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

const KeptTab = memo(function KeptTab({ tab, isShown }: TabProps) {
  const { page, bar } = mainTabRows[tab];
  const revision = useHiddenEdition(isShown);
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
  // The tap is answered at once; what takes longer to draw follows.
  return <KeepAliveView isShown={isShown}>{useDeferredValue(content, null)}</KeepAliveView>;
});

/**
 * The edition of the site's switches by which to draw a tab: they may change for a player who has just
 * logged in. A tab that is in sight stays as it is, but for what reads its switch by itself, such as the
 * casino's rows. It's drawn anew once another one has taken its place.
 */
function useHiddenEdition(isShown: boolean): number {
  const latest = useNotifier(mainTabs, ({ revision }) => revision);
  const [drawn, setDrawn] = useState(latest);
  const isDue = !isShown && drawn !== latest;
  useEffect(() => {
    if (!isDue) return;
    return renderQueue.enqueue(() => startTransition(() => setDrawn(latest)));
  }, [isDue, latest]);
  return drawn;
}
