/** The browser says itself for which origin it speaks, and lets nobody else say it. */
export function createWebSocket(url: string, _origin: string): WebSocket {
  return new WebSocket(url);
}
