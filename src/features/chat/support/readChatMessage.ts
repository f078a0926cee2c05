import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readPostedObject } from "@/core/platform/readPostedObject";

interface ChatMessage {
  readonly action: string;
  readonly data: JsonObject;
}

/** What a chat's page asks of the app; `undefined` for all its other messages. */
export function readChatMessage(name: string, text: Json | undefined): ChatMessage | undefined {
  const { content_type, content } = name === "FabWebViewChannel" ? readPostedObject(text) : {};
  if (content_type !== "require_action" || !isJsonObject(content)) return undefined;
  const { action, data } = content;
  return typeof action === "string" ? { action, data: isJsonObject(data) ? data : {} } : undefined;
}
