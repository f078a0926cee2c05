import type { Json, JsonObject } from "@/core/backend/protocol";
import { openPage } from "@/core/navigation/openPage";
import { isJsonObject } from "@/core/parsing/isJsonObject";

/** Opens one of the player's chats, or a list of them, when the social service's page asks for it. */
export function openRequestedChat({ name, frameData }: JsonObject) {
  if (name !== "messenger") return;
  const { chatId, defaultView } = isJsonObject(frameData) ? frameData : {};
  openPage("MessengerPage", { contactId: readText(chatId), listType: readText(defaultView) });
}

const readText = (raw: Json | undefined) => (typeof raw === "string" ? raw : undefined);
