import type { MainTab } from "@/core/config/mainTabs";
import { appGate } from "@/core/navigation/appGate";
import { confirmationPage } from "@/core/navigation/confirmationPage";
import { mainTabs } from "@/core/navigation/MainTabsService";
import {
  openPage,
  openRoutes,
  openSheet,
  type Presentation,
  type RouteParams,
  watchRoutes,
} from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";
import { whenAppIsOpen } from "@/core/navigation/whenAppIsOpen";
import type { Preferences } from "@/core/platform/Preferences";
import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";

const key = "OPEN_PAGES";

/**
 * Pages that don't open again after a reload: besides their arguments, they need a controller's state,
 * or a caller that waits for their result.
 */
const unrestorablePages: readonly PageName[] = [
  // The app opens this one by itself, for players who still have to confirm who they are.
  confirmationPage,
  "AccountLinkPage",
  "BonusChooserPage",
  "ConfirmPasswordPage",
  "CustomCalendar",
  "CustomRoundedCalendar",
  "DepositMakeMethod",
  "DudBuilderStakePage",
  "IdNowVerificationPage",
  "NetworkEntryPage",
  "PaymentWebPage",
  "PhoneCodePage",
  "QuickDudEditWidget",
  "SelectPage",
  "SelectSeveralPage",
  "SharedDudPage",
  "SmsConfirmPage",
  "SocialMessengerPage",
  "TimePickerPage",
  "TwoFactorCodePage",
  "VerificationFormPage",
  "WinLossFilterPage",
  "WithdrawalMakeMethod",
];

interface Route {
  readonly name: Presentation;
  readonly params: RouteParams;
}

interface NavigationState {
  readonly tab?: MainTab;
  /** The pages over the main tabs, the lowest first. */
  readonly routes?: readonly Route[];
}

/** Restores the main tab and the open pages after a reload, with their arguments, and stores each change. */
export function persistNavigation(store: Preferences): Disposer {
  const disposers: Disposer[] = [];
  const { tab, routes = [] } = store.readObject(key) as NavigationState;
  if (tab) restoreTab(tab);
  const restore = () => {
    // Nothing opens over a page that was opened meanwhile.
    if (openRoutes().length === 1) for (const route of routes) reopen(route);
    const save = () => {
      const state = { tab: mainTabs.current, routes: openRoutes().slice(1) };
      store.save(key, JSON.stringify(state));
    };
    disposers.push(watchRoutes(save), mainTabs.addListener(save));
  };
  disposers.push(whenAppIsOpen(restore));
  return () => combineDisposers(...disposers)();
}

/** Start-up selects the site's default tab, more than once if the settings have changed. */
function restoreTab(tab: MainTab) {
  const stopListening = mainTabs.addListener(() => {
    if (mainTabs.current !== tab) mainTabs.selectTabByKind(tab);
  });
  appGate.wait(() => !appGate.has("start"), stopListening);
}

function reopen({ name: presentation, params }: Route) {
  const { name, arguments: given, sheet } = params;
  if (unrestorablePages.includes(name)) return;
  if (presentation === "sheet") openSheet(name, given as never, sheet);
  else openPage(name, given as never);
}
