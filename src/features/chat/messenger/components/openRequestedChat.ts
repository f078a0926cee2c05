import type { Json, JsonMap } from "@/core/backend/protocol";
import { openPage } from "@/core/navigation/openPage";
import { isMap } from "@/core/parsing/isMap";

/** The social service asks for one of the player's chats, or for a list of them. */
export function openRequestedChat({ name, frameData }: JsonMap) {
  if (name !== "messenger") return;
  const { chatId, defaultView } = isMap(frameData) ? frameData : {};
  openPage("MessengerPage", { contactId: readText(chatId), listType: readText(defaultView) });
}

const readText = (found: Json | undefined) => (typeof found === "string" ? found : undefined);
