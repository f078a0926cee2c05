export interface IdentityCheckOptions {
  /** A short-lived access token for the check. */
  readonly token: string;
  readonly language: string;
  /** Called when the token has expired. If it gives `undefined`, the check fails. */
  readonly renewToken: () => Promise<string | undefined>;
  /** Gets the check's progress, as the vendor names it. */
  readonly onStatus: (status: string) => void;
}

export interface IdentityCheckResult {
  /**
   * False if the check failed with an error. True doesn't mean that the player passed, or even finished
   * it.
   */
  readonly isSuccess: boolean;
  readonly status: string;
}

/** An identity check, whose screens cover the whole app until it ends. */
export interface IdentityCheck {
  /** Rejects if the check couldn't start. */
  readonly result: Promise<IdentityCheckResult>;
  /** Closes the check. `result` still settles, a moment later. */
  dismiss(): void;
}

/** Only one check can run at a time: wait for its `result` before you open the next. */
export type OpenIdentityCheck = (options: IdentityCheckOptions) => IdentityCheck;
