import { createContext, type EffectCallback, useContext, useEffect, useEffectEvent } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Whether the player can see a page, or another main tab covers it. It tells those who have to know,
 * and draws nothing: a tap on a tab is answered at once.
 */
export class ViewVisibility extends ChangeNotifier {
  constructor(public isShown: boolean) {
    super();
  }

  setShown(next: boolean) {
    if (next === this.isShown) return;
    this.isShown = next;
    this.notify();
  }

  /** Like an effect that starts whenever the page comes in sight, and ends when it goes. */
  whileShown(start: EffectCallback): Disposer {
    let end: ReturnType<EffectCallback>;
    let isOver = false;
    const follow = () => {
      end?.();
      end = this.isShown && !isOver ? start() : undefined;
    };
    const stop = this.addListener(follow);
    follow();
    return () => {
      isOver = true;
      stop();
      follow();
    };
  }
}

const Context = createContext(new ViewVisibility(true));

/** For the page within. */
export const ViewVisibilityProvider = Context.Provider;

export const useViewVisibility = (): ViewVisibility => useContext(Context);

/** Of all pages. A vendor's own screens, such as the identity check, cover them. */
export const appSight = new ViewVisibility(true);

const RouteContext = createContext(new ViewVisibility(true));

/** For all that a route shows. It knows of the pages above. */
export const RouteSightProvider = RouteContext.Provider;

/** Like an effect, while any of the view can be seen: no other page, tab or vendor's screen covers it. */
export function useWhileUncovered(start: EffectCallback) {
  const route = useContext(RouteContext);
  const view = useViewVisibility();
  const begin = useEffectEvent(start);
  useEffect(() => route.whileShown(() => view.whileShown(() => begin())), [route, view]);
}
