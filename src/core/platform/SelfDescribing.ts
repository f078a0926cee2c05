import type { JsonObject } from "@/core/backend/protocol";

/** Data that says by which schema it is to be read. */
export interface SelfDescribing {
  readonly schema: string;
  readonly data: JsonObject;
}
