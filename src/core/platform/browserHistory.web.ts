import { navigator, openRoutes, watchRoutes } from "@/core/navigation/openPage";
import type { Disposer } from "@/core/state/Disposer";
import { backHandlers } from "./backHandlers";

/** What lies over the first page: other pages, and whoever else wants the way back. */
const countLayers = () => Math.max(openRoutes().length - 1, 0) + backHandlers.count;

/**
 * Lets the browser's way back do what a phone's does: it's for what lies on top. So each layer has an
 * entry in the history, which goes when the layer has closed, however that came about. An entry knows
 * only how many are beneath it: there is nothing that the way forward could open again.
 */
export function keepBrowserHistory(): Disposer {
  // The app may stand in a frame of the window whose buttons the player sees.
  const browser = window.frameElement?.ownerDocument.defaultView ?? window;
  const { history, navigation, document } = browser;
  // A swipe across a page is the page's own.
  document.documentElement.style.overscrollBehaviorX = "none";
  // Older browsers leave the app.
  if (!navigation) return () => undefined;
  let isMoving = false;

  const readDepth = () => Number(history.state) || 0;
  const readPlace = () => navigation.currentEntry?.index ?? 0;

  async function move(steps: number) {
    const entry = navigation.entries()[readPlace() + steps];
    if (!entry) return;
    isMoving = true;
    // `history.go` would stop at each page that a closed frame has shown.
    const { committed, finished } = navigation.traverseTo(entry.key);
    const hasMoved = await Promise.all([committed, finished]).then(
      () => true,
      () => false,
    );
    isMoving = false;
    // It can't while the page is being reloaded, however often it tries.
    if (hasMoved) follow();
  }

  function follow() {
    if (isMoving) return;
    const missing = countLayers() - readDepth();
    if (missing < 0) move(missing);
    for (let left = missing; left > 0; left -= 1) history.pushState(readDepth() + 1, "");
  }

  function onChange({ navigationType, from }: NavigationCurrentEntryChangeEvent) {
    if (isMoving || navigationType !== "traverse") return;
    const stepsBack = from.index - readPlace();
    if (stepsBack > 0 && !backHandlers.press() && navigator.canGoBack()) navigator.goBack();
    // What stays, or takes its time to go, keeps its entry: browsers pass over new ones that came
    // without a tap.
    const missing = countLayers() - readDepth();
    if (stepsBack > 0 && missing > 0) move(Math.min(stepsBack, missing));
    else follow();
  }

  // What is drawn anew gives up its place and takes it again at once.
  const followSoon = () => queueMicrotask(follow);
  const disposers = [watchRoutes(followSoon), backHandlers.addListener(followSoon)];
  navigation.addEventListener("currententrychange", onChange);
  // After a reload, the first page stands where others lay.
  follow();
  return () => {
    navigation.removeEventListener("currententrychange", onChange);
    for (const dispose of disposers) dispose();
  };
}
