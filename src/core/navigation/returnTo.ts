import { StackActions } from "@react-navigation/native";
import { navigator, type RouteParams } from "./openPage";
import type { PageName } from "./pages";

/** Brings the player back to a page that is open already. False: it isn't. */
export const returnToPage = (name: PageName): boolean =>
  returnTo(({ params }) => (params as RouteParams | undefined)?.name === name);

/** The same for one route. */
export const returnToRoute = (key: string): boolean => returnTo((route) => route.key === key);

interface OpenRoute {
  readonly key: string;
  readonly params?: object;
}

function returnTo(isMeant: (route: OpenRoute) => boolean): boolean {
  const routes = navigator.isReady() ? (navigator.getRootState()?.routes ?? []) : [];
  const pagesOver = [...routes].reverse().findIndex(isMeant);
  if (pagesOver > 0) navigator.dispatch(StackActions.pop(pagesOver));
  return pagesOver >= 0;
}
