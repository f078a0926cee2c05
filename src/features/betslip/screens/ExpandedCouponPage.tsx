/*
 * Shows the slip, or the page of another tab, below a bar with the tab titles. The selected tab
 * isn't state of this component: it's read from the navigation values, and the tabs themselves
 * depend on the site's options and on the login. A tab with a page is shown through `PageHost`,
 * and the one without is the slip.
 */
import { useDeferredValue } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { PageProps } from "@/core/navigation/PageProps";
import type { PageName } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { PageHost } from "@/page_frame/PageHost";
import { CouponAppBar } from "../components/sheet/CouponAppBar";
import { CouponView } from "../components/sheet/CouponView";
import { useSlipEnd } from "../components/sheet/useSlipEnd";

interface SlipView {
  /**
   * A translation key, which is passed to the bar untranslated.
   */
  readonly title: string;
  /** The page that this tab shows; `undefined` for the slip itself. */
  readonly page?: PageName;
}

/** The slip, as a main tab or sheet, with tabs for booked and placed bets. */
export function ExpandedCouponPage({ close }: PageProps<"ExpandedCouponPage">) {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const { index = 0 } = useNotifier(navigationValues, (values) => values.read("betslipIndex"));
  const views = listViews(isLoggedIn);
  // The list can get shorter while the index stays: with all three tabs, index 2 is valid when
  // logged in, but falls back to the slip after a logout.
  const selectedIndex = index < views.length ? index : 0;
  const page = views[selectedIndex]?.page;
  // Hooks can't be called conditionally, so whether the slip is showing is passed as an argument.
  useSlipEnd(close, !page);
  // Deferred, so that the sheet opens at once and renders the slip afterwards.
  const deferredSlip = useDeferredValue(slip, null);
  return (
    <View style={styles.page}>
      <CouponAppBar titles={views.map(({ title }) => title)} selectedIndex={selectedIndex} />
      {page ? (
        <PageHost key={page} kind="tab" params={{ name: page }} goBack={stay} />
      ) : (
        deferredSlip
      )}
    </View>
  );
}

/**
 * An index is a position in this filtered list, not a fixed tab: without the booking tab, the
 * placed bets are at 1 instead of 2.
 */
function listViews(isLoggedIn: boolean): readonly SlipView[] {
  const { bookingId, myBets } = siteConfig().options.betslipTabs;
  const views: readonly (SlipView | false)[] = [
    { title: "BETSLIP.TABS.BETSLIP_TAB" },
    bookingId && { title: "BETSLIP.TABS.BOOKING_ID", page: "BookingTab" },
    myBets && isLoggedIn && { title: "BETSLIP.TABS.MY_BETS", page: "BetsTab" },
  ];
  return views.filter((view) => view !== false);
}

/**
 * One element for all renders. `useDeferredValue` compares by identity, so an element created
 * during rendering would count as new each time and cause another deferred render.
 */
const slip = <CouponView />;
const stay = () => undefined;

const styles = StyleSheet.create({ page: { flex: 1 } });
