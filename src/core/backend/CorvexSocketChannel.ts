/** One connection. Frames sent before it is open go out once it is. */
export interface CorvexSocketChannel {
  send(text: string): void;
  /** Closes the connection. Calls `onClosed`, unless it was called already. */
  close(): void;
}

/** A channel's events. They never fire while `OpenChannel` is still running. */
export interface ChannelListener {
  onMessage(text: string): void;
  /** Called once: closed by either side, or failed. */
  onClosed(): void;
}

export type OpenChannel = (url: string, listener: ChannelListener) => CorvexSocketChannel;
