import type { JsonObject } from "./protocol";

/** Stands where the backend must get a null: plain nulls are taken out of every command. */
export const ExplicitNull: JsonObject = Object.freeze({});
