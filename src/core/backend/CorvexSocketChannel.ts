/** One connection. Frames sent before it is open go out once it is. */
export interface CorvexSocketChannel {
  send(text: string): void;
  /** Ends the connection; `onClosed` follows, unless it was told already. */
  close(): void;
}

/** What a channel tells the one that opened it, and nobody else; never while it is being opened. */
export interface ChannelListener {
  onMessage(text: string): void;
  /** Called once: closed by either side, or failed. */
  onClosed(): void;
}

export type OpenChannel = (url: string, listener: ChannelListener) => CorvexSocketChannel;
