import type { LoadStatus } from "@/core/backend/LoadStatus";

/**
 * Which state to show while data is loading. Data stays visible while it reloads, and if that fails.
 * Only a successful answer can mean "empty".
 */
export function findLoadState(status: LoadStatus, isEmpty: boolean) {
  if (status === "gameNotFound") return "empty";
  if (!isEmpty) return "content";
  if (status === "loaded") return "empty";
  return status === "error" ? "error" : "loading";
}
