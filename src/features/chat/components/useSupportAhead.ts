import { useEffect } from "react";
import { chatValues } from "@/core/brand/chatValues";
import { whenIdle } from "@/core/platform/whenIdle";
import { useController } from "@/core/state/useController";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { ChatWidgetController } from "../ChatWidgetController";
import { findWebChat } from "../support/findWebChat";

/**
 * On sites whose help pages open in the support chat's panel, preloads that chat. It waits until the app
 * is idle, so that the main pages load first.
 */
export function useSupportAhead() {
  const chat = useController(ChatWidgetController);
  const isOnline = useController(ConnectivityWatcher, (watcher) => watcher.isOnline);
  useEffect(() => {
    if (!isOnline || !chatValues.fullPageSupportChat || !findWebChat()) return;
    let isOver = false;
    whenIdle().then(() => isOver || chat.prepare("support"));
    return () => {
      isOver = true;
    };
  }, [chat, isOnline]);
}
