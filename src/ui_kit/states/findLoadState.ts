import type { LoadStatus } from "@/core/backend/LoadStatus";

/**
 * What to show of data that are on their way. What is there stays there while it is asked for anew,
 * and when that fails: only an answer can tell that there is nothing.
 */
export function findLoadState(status: LoadStatus, isEmpty: boolean) {
  if (status === "gameNotFound") return "empty";
  if (!isEmpty) return "content";
  if (status === "loaded") return "empty";
  return status === "error" ? "error" : "loading";
}
