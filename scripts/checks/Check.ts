/** One part of what `npm test` proves: a script that runs in a process of its own. */
export interface Check {
  readonly name: string;
  readonly script: string;
  readonly options: readonly string[];
  readonly settings?: Readonly<Record<string, string>>;
  /** Set for a test runner: where its report in Jest's format goes. Every test counts then. */
  readonly report?: string;
}

export interface Outcome {
  readonly passed: number;
  /** What a person looks for: the names of the failed tests, or of the whole check. */
  readonly failed: readonly string[];
  readonly output: string;
  readonly seconds: number;
}
