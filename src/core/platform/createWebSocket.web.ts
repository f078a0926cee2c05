/** Browsers set the `Origin` header themselves. */
export function createWebSocket(url: string, _origin: string): WebSocket {
  return new WebSocket(url);
}
