import type { JsonObject } from "./protocol";

/** An answer of the backend after parsing, or one that the client made in its place. */
export interface CustomCorvexAnswer {
  /** The `rid` of the request, or "0" for a push. */
  readonly rid: string;
  readonly data: JsonObject;
  readonly error: boolean;
  /** In the player's language; empty without an error. */
  readonly errorText: string;
  readonly errorCode: string;
  readonly errorAnalytics: string;
  /** Made up by the client: the command was not carried out and may be tried again. */
  readonly isFromClient?: boolean;
}
