import { TurboModuleRegistry } from "react-native";

interface LiveChatVisitor {
  readonly licenseId: string;
  readonly groupId: string;
  readonly visitorName: string;
  readonly visitorEmail: string;
  readonly customParams: Readonly<Record<string, string>>;
}

interface LiveChat {
  open_chat_window(visitor: LiveChatVisitor): void;
}

/** Opens the company's own chat. Builds without its native part have none. */
export function findLiveChat(): ((visitor: LiveChatVisitor) => void) | undefined {
  const part = TurboModuleRegistry.get("live_chat/channel") as LiveChat | null;
  return part ? (visitor) => part.open_chat_window(visitor) : undefined;
}
