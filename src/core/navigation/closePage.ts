import { CommonActions } from "@react-navigation/native";
import { navigator, type RouteParams } from "./openPage";
import type { PageName } from "./pages";

/** Takes a page away, wherever it lies in the stack. The first page stays. */
export function closePage(name: PageName) {
  if (!navigator.isReady()) return;
  navigator.dispatch((state) => {
    const routes = state.routes.filter(
      ({ params }, index) => index === 0 || (params as RouteParams | undefined)?.name !== name,
    );
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
}
