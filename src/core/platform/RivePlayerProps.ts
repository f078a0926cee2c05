export interface RivePlayerProps {
  /** An animation in Rive's format. */
  readonly file: ArrayBuffer;
  readonly isPaused: boolean;
  /** Called once its first picture is on the screen. */
  readonly onShown: () => void;
  /** Called if it can't be played, perhaps only after `onShown`. */
  readonly onFailed: (reason: string) => void;
}
