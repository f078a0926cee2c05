import { navigator, openRoutes, watchRoutes } from "@/core/navigation/openPage";
import type { Disposer } from "@/core/state/Disposer";
import { backHandlers } from "./backHandlers";

/** The number of pages above the first one, and of other handlers for "back". */
const countLayers = () => Math.max(openRoutes().length - 1, 0) + backHandlers.count;

/**
 * Makes the browser's back button work like a phone's: it closes what lies on top. So each layer gets a
 * history entry, which is removed when the layer closes, for whatever reason. An entry only stores how
 * many lie below it, so "forward" can't reopen anything.
 */
export function keepBrowserHistory(): Disposer {
  // In a wide window the app runs in a frame (`phoneFrame`), but the player sees the outer window's
  // buttons.
  const browser = window.frameElement?.ownerDocument.defaultView ?? window;
  const { history, navigation, document } = browser;
  // Sideways swipes belong to the pages; the browser would take them for "back".
  document.documentElement.style.overscrollBehaviorX = "none";
  // Without the Navigation API, "back" leaves the app.
  if (!navigation) return () => undefined;
  let isMoving = false;

  const readDepth = () => Number(history.state) || 0;
  const readPlace = () => navigation.currentEntry?.index ?? 0;

  async function move(steps: number) {
    const entry = navigation.entries()[readPlace() + steps];
    if (!entry) return;
    isMoving = true;
    // Not `history.go`: it would also count the history of iframes that have been closed.
    const { committed, finished } = navigation.traverseTo(entry.key);
    const hasMoved = await Promise.all([committed, finished]).then(
      () => true,
      () => false,
    );
    isMoving = false;
    // The move fails while the page reloads: trying again would loop.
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
    // If a layer stays open, or is slow to close, return to its old entry: browsers skip new entries
    // that were added without a tap.
    const missing = countLayers() - readDepth();
    if (stepsBack > 0 && missing > 0) move(Math.min(stepsBack, missing));
    else follow();
  }

  // Deferred: a component that remounts removes its handler and adds it again at once.
  const followSoon = () => queueMicrotask(follow);
  const disposers = [watchRoutes(followSoon), backHandlers.addListener(followSoon)];
  navigation.addEventListener("currententrychange", onChange);
  // After a reload only the first page is open, but the history still has entries for others.
  follow();
  return () => {
    navigation.removeEventListener("currententrychange", onChange);
    for (const dispose of disposers) dispose();
  };
}
