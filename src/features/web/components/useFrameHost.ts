import { NavigationContext } from "@react-navigation/native";
import { type RefObject, useContext, useEffect, useRef } from "react";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { appGate } from "@/core/navigation/appGate";
import { isMainDrawerOpen } from "@/core/navigation/closeDrawerAndPopToRoot";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import type { Disposer } from "@/core/state/Disposer";
import type { FrameHost } from "../frame_links/FrameHost";

/** Returns a function that tells whether the player sees this page or tab, with nothing over it. */
export function useIsInFront(): () => boolean {
  const navigation = useContext(NavigationContext);
  const visibility = useViewVisibility();
  return () =>
    visibility.isShown &&
    navigation?.isFocused() !== false &&
    !isMainDrawerOpen() &&
    alertQueue.alerts.length === 0;
}

/**
 * The current frame of each page. If a guest logs in on the way to a deposit, the frame that asked for
 * it is remounted, and `reload` must reach the new one.
 */
const framesInPages = new WeakMap<object, RefObject<WebFrameHandle | null>>();

/** What an embedded page can ask of the app, and the `ref` for its frame. */
export function useFrameHost(place: string, close: () => void, playForReal?: () => void) {
  const ref = useRef<WebFrameHandle>(null);
  const page = useContext(NavigationContext);
  useEffect(() => {
    if (page) framesInPages.set(page, ref);
  }, [page]);
  const isInFront = useIsInFront();
  /**
   * A browser or a call would open above the lock, so the latest request waits until the app is
   * unlocked.
   */
  const waiting = useRef<Disposer>(undefined);
  useEffect(() => () => waiting.current?.(), []);
  const frame: FrameHost = {
    place,
    close,
    playForReal,
    runIfVisible(request) {
      waiting.current?.();
      waiting.current = appGate.wait(
        () => !appGate.isLocked,
        () => isInFront() && request(),
      );
    },
    reload: () => (ref.current ?? (page && framesInPages.get(page)?.current))?.reload(),
    goBack: () => void ref.current?.goBack(),
  };
  return { ref, frame };
}
