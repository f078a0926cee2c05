/** A challenge that ended without a token: the code says why, the message what else is known. */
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
