import { NavigationContext } from "@react-navigation/native";
import { type RefObject, useContext, useEffect, useRef } from "react";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { appGate } from "@/core/navigation/appGate";
import { isMainDrawerOpen } from "@/core/navigation/closeDrawerAndPopToRoot";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import type { Disposer } from "@/core/state/Disposer";
import type { AskingFrame } from "../frame_links/AskingFrame";

/** Tells whether the player sees this page or tab, with nothing over it. */
export function useCanAsk(): () => boolean {
  const navigation = useContext(NavigationContext);
  const visibility = useViewVisibility();
  return () =>
    visibility.isShown &&
    navigation?.isFocused() !== false &&
    !isMainDrawerOpen() &&
    alertQueue.alerts.length === 0;
}

/**
 * By the page, what stands there now. After a login on the way to a deposit, that's no longer the frame
 * that asked for it but one of the player's own.
 */
const framesInPages = new WeakMap<object, RefObject<WebFrameHandle | null>>();

/** A frame that can ask the app for something, with the reference that the frame itself takes. */
export function useAskingFrame(place: string, close: () => void, playForReal?: () => void) {
  const ref = useRef<WebFrameHandle>(null);
  const page = useContext(NavigationContext);
  useEffect(() => {
    if (page) framesInPages.set(page, ref);
  }, [page]);
  const canAsk = useCanAsk();
  /** A browser or a call would come up over the lock, so the latest wish waits below it. */
  const waiting = useRef<Disposer>(undefined);
  useEffect(() => () => waiting.current?.(), []);
  const frame: AskingFrame = {
    place,
    close,
    playForReal,
    obey(request) {
      waiting.current?.();
      waiting.current = appGate.wait(
        () => !appGate.isLocked,
        () => canAsk() && request(),
      );
    },
    reload: () => (ref.current ?? (page && framesInPages.get(page)?.current))?.reload(),
    goBack: () => void ref.current?.goBack(),
  };
  return { ref, frame };
}
