/*
 * Searches an answer's data for objects that may report an error, going through lists and a fixed
 * set of wrapper keys, and tells which of them do.
 */
import { isJsonObject } from "../parsing/isJsonObject";
import { asBoolean } from "../parsing/singleValues";
import type { Json, JsonObject } from "./protocol";

const depthLimit = 9;
const wrappers = ["Data", "data", "result", "ErrorData", "details"];

/** Yields all objects in which the backend may report an error, outermost first. */
export function* findErrorRecords(value: Json | undefined, depth = 0): Generator<JsonObject> {
  // Lists count as levels too: in {"data": [{…}]}, the inner object has depth 2.
  if (depth >= depthLimit) return;
  if (Array.isArray(value)) {
    for (const element of value) yield* findErrorRecords(element, depth + 1);
  } else if (isJsonObject(value)) {
    yield value;
    for (const wrapper of wrappers) yield* findErrorRecords(value[wrapper], depth + 1);
  }
}

export const isErrorRecord = ({ HasError, status }: JsonObject) =>
  asBoolean(HasError) || status === "error";
