import { isMap } from "@/core/backend/isMap";
import type { WebFrameProps } from "./WebFrameProps";

/** Hands what a page said to whom it concerns. Anything but a message is left alone. */
export function receiveFrameMessage(text: string, props: WebFrameProps) {
  const message = readMessage(text);
  if (!message) return;
  const { name, value } = message;
  if (name === "frame.console") {
    if (isMap(value)) props.onConsole?.(String(value.level), String(value.text));
  } else if (name === "frame.error") {
    props.onError?.({ url: String(value), isMainFrame: false, type: "part", description: "" });
  } else if (typeof name === "string") {
    props.onMessage?.(name, value);
  }
}

function readMessage(text: string) {
  try {
    const message: unknown = JSON.parse(text);
    return isMap(message) ? message : undefined;
  } catch {
    return undefined;
  }
}
