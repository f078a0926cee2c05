/** By the clock on the wall, wherever that hangs. */
export interface TimeOfDay {
  /** From 0 to 23. */
  readonly hour: number;
  readonly minute: number;
}
