/** The parameters of the link by which the national eID sends a player back. */
export interface MitIDCallbackModel {
  /** Valid for one login or registration. Without it, the player hasn't identified themselves. */
  readonly code?: string;
  readonly scope?: string;
  readonly sessionState?: string;
  readonly issuer?: string;
  readonly state?: string;
  readonly error?: string;
  readonly errorDescription?: string;
}

export function parseMitIDCallback(link: string): MitIDCallbackModel {
  try {
    const { searchParams } = new URL(link, "dud://app/");
    const read = (name: string) => searchParams.get(name) ?? undefined;
    return {
      code: read("code"),
      scope: read("scope"),
      sessionState: read("session_state"),
      issuer: read("iss"),
      state: read("state"),
      error: read("error"),
      errorDescription: read("error_description"),
    };
  } catch {
    // Replaces the caught error, whose text may contain the link, and with it the code.
    return { error: "invalid_url", errorDescription: "Failed to parse callback URL" };
  }
}

/** For the log: hides the code, which would let anyone log in. */
export const toLogMap = ({ code, ...rest }: MitIDCallbackModel) => ({
  code: code && "present",
  ...rest,
});
