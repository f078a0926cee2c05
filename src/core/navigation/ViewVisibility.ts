import { createContext, type EffectCallback, useContext, useEffect, useEffectEvent } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Whether the player can see a page or a part of it. No React state: switching main tabs notifies only
 * those who listen, and re-renders no page, so a tap on a tab is answered at once.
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

  /**
   * Runs an effect whenever the view becomes visible, and its cleanup when it's hidden. Returns a
   * disposer.
   */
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

/**
 * Visibility of a main tab's page, or of a part of a page. Ignores pages that cover it: see
 * `RouteVisibilityProvider`.
 */
export const ViewVisibilityProvider = Context.Provider;

export const useViewVisibility = (): ViewVisibility => useContext(Context);

/** Visibility of the whole app. A vendor's native screens, such as the identity check, cover it. */
export const rootVisibility = new ViewVisibility(true);

const RouteContext = createContext(new ViewVisibility(true));

/** Visibility of a whole route: false once other pages cover it. */
export const RouteVisibilityProvider = RouteContext.Provider;

/**
 * An effect that runs while any of the view is visible: no other page, tab or vendor's screen covers it.
 */
export function useWhileUncovered(start: EffectCallback) {
  const route = useContext(RouteContext);
  const view = useViewVisibility();
  const begin = useEffectEvent(start);
  useEffect(() => route.whileShown(() => view.whileShown(() => begin())), [route, view]);
}
