import { appGate } from "@/core/navigation/appGate";
import { useController } from "@/core/state/useController";
import { useIsInFront } from "@/features/web/components/useFrameHost";
import { ChatWidgetController } from "../ChatWidgetController";

/**
 * Whether the player sees somebody's page, and whether it may ask for something: nothing lies over it.
 * A talk lies over all pages itself.
 */
export function useFrameAccess(isTalk = false) {
  const sees = (chat: ChatWidgetController) =>
    isTalk ? chat.showsTalk("players") : !chat.coversPage;
  const chat = useController(ChatWidgetController);
  const isSeen = useController(ChatWidgetController, sees);
  const isInFront = useIsInFront();
  return { isSeen, hasAccess: () => sees(chat) && isInFront() && !appGate.isLocked };
}
