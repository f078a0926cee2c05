import { appGate } from "@/core/navigation/appGate";
import { useController } from "@/core/state/useController";
import { useIsInFront } from "@/features/web/components/useFrameHost";
import { ChatWidgetController } from "../ChatWidgetController";

/**
 * Whether an embedded page is visible, and whether it may ask the app for something: only while nothing
 * covers it. `isTalk`: the page is the players' chat, which itself lies over all others.
 */
export function useFrameAccess(isTalk = false) {
  const sees = (chat: ChatWidgetController) =>
    isTalk ? chat.showsTalk("players") : !chat.coversPage;
  const chat = useController(ChatWidgetController);
  const isSeen = useController(ChatWidgetController, sees);
  const isInFront = useIsInFront();
  return { isSeen, hasAccess: () => sees(chat) && isInFront() && !appGate.isLocked };
}
