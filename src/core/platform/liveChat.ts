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

/** Returns a function that opens LiveChat; `undefined` in builds without its native module. */
export function findLiveChat(): ((visitor: LiveChatVisitor) => void) | undefined {
  const part = TurboModuleRegistry.get("live_chat/channel") as LiveChat | null;
  return part ? (visitor) => part.open_chat_window(visitor) : undefined;
}
