import type { Json } from "../src/core/backend/protocol";

/**
 * Thrown by a command or an HTTP handler to refuse a request. On the socket, `code` is one of `codes` or
 * a business code, over HTTP the status.
 */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly data: Json = {},
  ) {
    super(`Refused with ${code}`);
  }
}

/** Error codes of the backend's protocol, the same for all commands. */
export const codes = {
  badRequest: 1,
  invalidCommand: 2,
  serviceUnavailable: 3,
  sessionNotFound: 5,
  subscriptionNotFound: 6,
  invalidLevel: 10,
  invalidField: 11,
  invalidCredentials: 12,
  querySyntax: 14,
  invalidSource: 16,
  insufficientBalance: 20,
} as const;
