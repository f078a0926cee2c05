type SocketWithHeaders = new (
  url: string,
  protocols: undefined,
  options: { readonly headers: Readonly<Record<string, string>> },
) => WebSocket;

/** A WebSocket that sends this `Origin` header. */
export function createWebSocket(url: string, origin: string): WebSocket {
  // React Native takes a third argument that the standard type doesn't know.
  return new (WebSocket as unknown as SocketWithHeaders)(url, undefined, {
    headers: { Origin: origin },
  });
}
