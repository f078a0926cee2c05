/** A challenge ended without a token. `code` says why, the message has details. */
export class RecaptchaChallengeException extends Error {
  constructor(
    readonly code: string,
    message = "",
  ) {
    super(message);
  }

  override toString() {
    return `RecaptchaChallengeException(${this.code}${this.message && `: ${this.message}`})`;
  }
}
