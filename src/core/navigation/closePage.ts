import { CommonActions } from "@react-navigation/native";
import { navigator, type RouteParams } from "./openPage";
import type { PageName } from "./pages";

interface OpenRoute {
  readonly key: string;
  readonly params?: object;
}

/** Takes a page away, wherever it lies in the stack. The first page stays. */
export const closePage = (name: PageName) =>
  closeRoutes(({ params }) => (params as RouteParams | undefined)?.name === name);

/** The same for one route: others may lie over it by now, or it may be gone already. */
export const closeRoute = (key: string) => closeRoutes((route) => route.key === key);

function closeRoutes(isMeant: (route: OpenRoute) => boolean) {
  if (!navigator.isReady()) return;
  navigator.dispatch((state) => {
    const routes = state.routes.filter((route, index) => index === 0 || !isMeant(route));
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
}
