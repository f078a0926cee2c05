import { isJsonObject } from "../parsing/isJsonObject";
import { asBoolean } from "../parsing/singleValues";
import type { JsonObject } from "./protocol";

const successes = new Set<unknown>([0, "0", true, "OK", "Ok", "ok"]);

/**
 * Whether an answer of one of the platform's web services means success. They have several formats for
 * it.
 */
export function isSuccessfulResult(data: JsonObject): boolean {
  if (Object.keys(data).length === 0) return true;
  if ("HasError" in data) return asBoolean(data.HasError) === false;
  const result = data.result ?? data.status;
  if (result !== undefined)
    return isJsonObject(result) ? isSuccessfulResult(result) : successes.has(result);
  const inner = [data.Data, data.data, data.details].find(isJsonObject);
  return inner !== undefined && isSuccessfulResult(inner);
}
