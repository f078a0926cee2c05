export interface RivePlayerProps {
  /** An animation in Rive's format. */
  readonly file: ArrayBuffer;
  /** Called once its first picture is on the screen. */
  readonly onShown: () => void;
  /** Called if it can't be played. */
  readonly onFailed: (reason: string) => void;
}
