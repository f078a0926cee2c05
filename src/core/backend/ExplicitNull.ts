import type { JsonMap } from "./protocol";

/** Stands where the backend must get a null: plain nulls are taken out of every command. */
export const ExplicitNull: JsonMap = Object.freeze({});
