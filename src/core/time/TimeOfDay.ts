/** A wall-clock time, in no particular time zone. */
export interface TimeOfDay {
  /** From 0 to 23. */
  readonly hour: number;
  readonly minute: number;
}
