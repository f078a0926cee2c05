import type { Json } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { isTrustedSender } from "./frameTrust";
import type { WebFrameProps } from "./WebFrameProps";

/** Requests that any page may send, since they give it no more power than it has. */
type FrameRequests = Readonly<Record<string, (url: string) => void>>;

/**
 * Passes a page's message on to the frame's handlers. `sender` is the page's address, from the system
 * and not from the message. Anything else that a page posts is ignored.
 */
export function receiveFrameMessage(
  text: string,
  sender: string,
  frame: WebFrameProps,
  requests: FrameRequests,
) {
  const { name, value } = readMessage(text);
  if (typeof name !== "string") return;
  if (Object.hasOwn(requests, name)) requests[name]?.(String(value));
  else if (isTrustedSender(frame, sender)) tell(name, value, frame);
}

function tell(name: string, value: Json | undefined, frame: WebFrameProps) {
  if (name === "frame.console") {
    if (isJsonObject(value)) frame.onConsole?.(String(value.level), String(value.text));
  } else if (name === "frame.error") {
    frame.onError?.({ url: String(value), isMainFrame: false, type: "part", description: "" });
  } else {
    frame.onMessage?.(name, value);
  }
}

function readMessage(text: string) {
  try {
    const message: unknown = JSON.parse(text);
    return isJsonObject(message) ? message : {};
  } catch {
    return {};
  }
}
