/** What a check needs of the app. */
export interface IdentityCheckOptions {
  /** Lets the player begin. It lasts for some minutes. */
  readonly token: string;
  readonly language: string;
  /** Asked for when the token is too old. Without another one, the check fails. */
  readonly renewToken: () => Promise<string | undefined>;
  /** How far the check is, in the vendor's words. */
  readonly onStatus: (status: string) => void;
}

export interface IdentityCheckResult {
  /** It ended as it should, which doesn't mean that the player passed. */
  readonly isSuccess: boolean;
  readonly status: string;
}

/** A check that lies over the whole app until it ends. */
export interface IdentityCheck {
  /** Fails where the check couldn't even begin. */
  readonly result: Promise<IdentityCheckResult>;
  /** Closes it. Its result comes all the same, a moment later. */
  dismiss(): void;
}

/** One at a time: the next can't begin before the result of the last one is there. */
export type OpenIdentityCheck = (options: IdentityCheckOptions) => IdentityCheck;
