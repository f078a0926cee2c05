/** One part of `npm test`: a script that runs in its own process. */
export interface Check {
  readonly name: string;
  readonly script: string;
  readonly options: readonly string[];
  readonly settings?: Readonly<Record<string, string>>;
  /**
   * Path of the report in Jest's format, if the script is a test runner. Its tests are then counted one
   * by one.
   */
  readonly report?: string;
}

export interface Outcome {
  readonly passed: number;
  /** Names of the failed tests, or of the whole check. */
  readonly failed: readonly string[];
  readonly output: string;
  readonly seconds: number;
}
