import { appGate } from "@/core/navigation/appGate";
import { useController } from "@/core/state/useController";
import { useCanAsk } from "@/features/web/components/useAskingFrame";
import { ChatWidgetController } from "../ChatWidgetController";

/**
 * Whether the player sees somebody's page, and whether it may ask for something: nothing lies over it.
 * A talk lies over all pages itself.
 */
export function useCanBeHeard(isTalk = false) {
  const sees = (chat: ChatWidgetController) =>
    isTalk ? chat.showsTalk("players") : !chat.coversPage;
  const chat = useController(ChatWidgetController);
  const isSeen = useController(ChatWidgetController, sees);
  const canAsk = useCanAsk();
  return { isSeen, canBeHeard: () => sees(chat) && canAsk() && !appGate.isLocked };
}
