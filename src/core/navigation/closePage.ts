import { CommonActions } from "@react-navigation/native";
import { navigator, openRoutes, type RouteParams, settlePage } from "./openPage";
import type { PageName } from "./pages";

interface OpenRoute {
  readonly key: string;
  readonly params?: object;
}

/** Closes a page wherever it is in the stack. The first page stays. */
export const closePage = (name: PageName) =>
  closeRoutes(({ params }) => (params as RouteParams | undefined)?.name === name);

/** Closes this page wherever another one covers it. */
export function closeCoveredPage(name: PageName) {
  const top = openRoutes().at(-1)?.key;
  closeRoutes(
    ({ key, params }) => key !== top && (params as RouteParams | undefined)?.name === name,
  );
}

/** Closes a single route by its key. Others may cover it by now, or it may be gone already. */
export const closeRoute = (key: string) => closeRoutes((route) => route.key === key);

function closeRoutes(isMeant: (route: OpenRoute) => boolean) {
  const closing = openRoutes().slice(1).filter(isMeant);
  if (closing.length === 0) return;
  for (const { params } of closing) {
    settlePage((params as RouteParams | undefined)?.ticket, undefined);
  }
  const keys = closing.map(({ key }) => key);
  navigator.dispatch((state) => {
    const routes = state.routes.filter(({ key }) => !keys.includes(key));
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
}
