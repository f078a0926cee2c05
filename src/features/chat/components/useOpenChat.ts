import { requireLogin } from "@/core/navigation/requireLogin";
import { useController } from "@/core/state/useController";
import { ChatWidgetController } from "../ChatWidgetController";
import type { Chat } from "./chats";

/** Opens one of the chats; guests may have to log in first. `place` is the page's name in analytics. */
export function useOpenChat() {
  const controller = useController(ChatWidgetController);
  return ({ name, isForGuests }: Chat, place: string) => {
    controller.close();
    if (isForGuests) controller.open(name);
    else requireLogin(() => controller.open(name), place);
  };
}
