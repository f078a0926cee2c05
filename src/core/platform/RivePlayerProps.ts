export interface RivePlayerProps {
  /** An animation in Rive's format. */
  readonly file: ArrayBuffer;
  readonly isPaused: boolean;
  /** Called once its first picture is on the screen. */
  readonly onShown: () => void;
}
