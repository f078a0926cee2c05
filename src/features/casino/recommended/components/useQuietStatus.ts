import { useState } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";

/**
 * For a section that takes no space once it has failed. Its automatic retries keep the status "error",
 * so that the page below doesn't jump each time.
 */
export function useQuietStatus(status: LoadStatus): LoadStatus {
  const [hasFailed, setFailed] = useState(false);
  const isSettled = status === "loaded" || status === "error";
  if (isSettled && hasFailed !== (status === "error")) setFailed(status === "error");
  return status === "loading" && hasFailed ? "error" : status;
}
