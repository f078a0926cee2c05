import { isUnsafeSocket } from "@/core/config/isUnsafeSocket";
import { siteConfig } from "@/core/config/siteConfig";
import { log } from "@/core/diagnostics/log";
import { createWebSocket } from "@/core/platform/createWebSocket";
import type { ChannelListener, CorvexSocketChannel } from "./CorvexSocketChannel";

/** Opens a WebSocket. Sends the brand's web site as its `Origin` header. */
export function openWebSocketChannel(url: string, listener: ChannelListener): CorvexSocketChannel {
  const socket = tryToConnect(url);
  const early: string[] = [];
  let isOver = false;
  const end = () => {
    if (isOver) return;
    isOver = true;
    listener.onClosed();
  };

  if (!socket) {
    queueMicrotask(end);
    return { send() {}, close: end };
  }
  socket.onopen = () => {
    // On Android, a socket that was closed while connecting still opens.
    if (isOver) return socket.close();
    for (const text of early.splice(0)) socket.send(text);
  };
  socket.onmessage = ({ data }) => {
    if (!isOver && typeof data === "string") listener.onMessage(data);
  };
  socket.onerror = end;
  socket.onclose = end;

  return {
    send(text) {
      if (socket.readyState === WebSocket.CONNECTING) early.push(text);
      else if (socket.readyState === WebSocket.OPEN) socket.send(text);
    },
    close() {
      socket.close();
      end();
    },
  };
}

/** `undefined` for an invalid or unencrypted URL: the caller then treats it as a failed connection. */
function tryToConnect(url: string): WebSocket | undefined {
  try {
    if (isUnsafeSocket(url)) throw new TypeError("It isn't encrypted.");
    return createWebSocket(url, `https://www.${siteConfig().partner.baseUrl}`);
  } catch (error) {
    log("corvex", `No connection to "${url}": ${error}`);
    return undefined;
  }
}
