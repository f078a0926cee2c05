import type { Json } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { isTrustedSender } from "./frameTrust";
import type { WebFrameProps } from "./WebFrameProps";

/** What any page may ask of its frame: no more than it could try by itself. */
type FrameRequests = Readonly<Record<string, (url: string) => void>>;

/**
 * Hands what a page said to whom it concerns. `sender` is the address from which it spoke: the
 * phone knows it, whatever the page says. Anything but a message is left alone.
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
