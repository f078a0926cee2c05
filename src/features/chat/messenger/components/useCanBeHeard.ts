import { appGate } from "@/core/navigation/appGate";
import { useController } from "@/core/state/useController";
import { useCanAsk } from "@/features/web/components/useAskingFrame";
import { ChatWidgetController } from "../../ChatWidgetController";

/** Whether the player sees the messenger, and whether it may ask for something: nothing lies over it. */
export function useCanBeHeard(isTalk: boolean) {
  const sees = (chat: ChatWidgetController) =>
    isTalk ? chat.showsTalk("players") : !chat.coversPage;
  const chat = useController(ChatWidgetController);
  const isSeen = useController(ChatWidgetController, sees);
  const canAsk = useCanAsk();
  return { isSeen, canBeHeard: () => sees(chat) && canAsk() && !appGate.isLocked };
}
