import type { JsonObject } from "./protocol";

/**
 * Put this into a command where the backend must get a null: plain nulls are taken out before sending.
 */
export const ExplicitNull: JsonObject = Object.freeze({});
