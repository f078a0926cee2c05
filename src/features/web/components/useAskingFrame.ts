import { NavigationContext } from "@react-navigation/native";
import { useContext, useRef } from "react";
import { alertQueue } from "@/core/feedback/AlertQueue";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import type { AskingFrame } from "../frame_links/AskingFrame";

/** A frame that can ask the app for something, with the reference that the frame itself takes. */
export function useAskingFrame(place: string, close: () => void, playForReal?: () => void) {
  const ref = useRef<WebFrameHandle>(null);
  const navigation = useContext(NavigationContext);
  const isOnTop = () => navigation?.isFocused() !== false && alertQueue.alerts.length === 0;
  const frame: AskingFrame = {
    place,
    close,
    playForReal,
    obey: (request) => isOnTop() && request(),
    reload: () => ref.current?.reload(),
    goBack: () => void ref.current?.goBack(),
  };
  return { ref, frame };
}
