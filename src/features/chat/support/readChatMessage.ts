import type { Json, JsonMap } from "@/core/backend/protocol";
import { isMap } from "@/core/parsing/isMap";
import { readPostedMap } from "@/core/platform/readPostedMap";

interface ChatMessage {
  readonly action: string;
  readonly data: JsonMap;
}

/** What a chat's page wants of the app. Anything else that it says is none of our business. */
export function readChatMessage(name: string, text: Json | undefined): ChatMessage | undefined {
  const { content_type, content } = name === "FabWebViewChannel" ? readPostedMap(text) : {};
  if (content_type !== "require_action" || !isMap(content)) return undefined;
  const { action, data } = content;
  return typeof action === "string" ? { action, data: isMap(data) ? data : {} } : undefined;
}
