/** A request that failed: refused by the server, or, without a status, never answered. */
export class HttpError extends Error {
  override readonly name: string = "HttpError";

  constructor(
    message: string,
    readonly status?: number,
    readonly body?: unknown,
  ) {
    super(message);
  }
}
