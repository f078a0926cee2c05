import type { Json } from "@/core/backend/protocol";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "../parsing/isJsonObject";

/**
 * Fetches a list from the content service. A 404 means an empty list, unless `mustExist`. Rejects if the
 * request fails or the answer holds no list.
 */
export async function fetchCmsList(
  url: string,
  signal?: AbortSignal,
  mustExist = false,
): Promise<readonly Json[]> {
  try {
    const { data } = await httpGetJson(url, { signal });
    const list = isJsonObject(data) ? data.data : undefined;
    if (!Array.isArray(list)) throw new TypeError("The content service must answer with a list.");
    return list;
  } catch (error) {
    if (!mustExist && error instanceof HttpError && error.status === 404) return [];
    throw error;
  }
}
