export interface PushMessage {
  readonly title: string;
  readonly body: string;
  /** What the backend wrote for the app. */
  readonly data: Readonly<Record<string, string>>;
}

export interface PushListener {
  /** A message came while the app was open: the phone shows nothing of it. */
  onArrived(message: PushMessage): void;
  /** The player tapped one that the phone had shown, whether the app still ran or not. */
  onOpened(message: PushMessage): void;
}
