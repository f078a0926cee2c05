import { StackActions } from "@react-navigation/native";
import { confirmationPage } from "./confirmationPage";
import { navigator, openRoutes, type RouteParams, revisitTopPage } from "./openPage";
import type { PageName } from "./pages";

const isPage =
  (name: PageName) =>
  ({ params }: OpenRoute) =>
    (params as RouteParams | undefined)?.name === name;

/**
 * Goes back to a page that is already open. Returns false if it isn't open, or lies below
 * `confirmationPage` or a payment. Such a payment is then on top.
 */
export const returnToPage = (name: PageName): boolean => returnTo(isPage(name));

/** Goes back to a single route, by its key. */
export const returnToRoute = (key: string): boolean => returnTo((route) => route.key === key);

interface OpenRoute {
  readonly key: string;
  readonly params?: object;
}

function returnTo(isMeant: (route: OpenRoute) => boolean): boolean {
  const routes = openRoutes();
  // Players can't go back past this page.
  const first = routes.findIndex(isPage(confirmationPage));
  const pages = routes.slice(Math.max(first, 0)).reverse();
  const found = pages.findIndex(isMeant);
  const payment = pages.findIndex(isPage("PaymentWebPage"));
  // Stops at a payment on the way: without the bank's check, the money may never arrive.
  const isStopped = payment >= 0 && payment < found;
  const pagesOver = isStopped ? payment : found;
  if (pagesOver > 0) navigator.dispatch(StackActions.pop(pagesOver));
  else if (pagesOver === 0) revisitTopPage();
  return found >= 0 && !isStopped;
}
