export interface PushMessage {
  readonly title: string;
  readonly body: string;
  /** The backend's payload for the app. */
  readonly data: Readonly<Record<string, string>>;
}

export interface PushListener {
  /** A push message arrived while the app was open: the phone then shows no notification. */
  onArrived(message: PushMessage): void;
  /** The player tapped a notification, which may also have started the app. */
  onOpened(message: PushMessage): void;
}
