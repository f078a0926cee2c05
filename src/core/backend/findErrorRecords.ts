import { isMap } from "../parsing/isMap";
import { asFlag } from "../parsing/singleValues";
import type { Json, JsonMap } from "./protocol";

const depthLimit = 9;
const wrappers = ["Data", "data", "result", "ErrorData", "details"];

/** The maps in which the backend may tell of an error, outermost first, found as they are asked for. */
export function* findErrorRecords(value: Json | undefined, depth = 0): Generator<JsonMap> {
  if (depth >= depthLimit) return;
  if (Array.isArray(value)) {
    for (const element of value) yield* findErrorRecords(element, depth + 1);
  } else if (isMap(value)) {
    yield value;
    for (const wrapper of wrappers) yield* findErrorRecords(value[wrapper], depth + 1);
  }
}

export const isErrorRecord = ({ HasError, status }: JsonMap) =>
  asFlag(HasError) || status === "error";
