import { useState } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";

/**
 * For a section that takes no space once it has failed: while it's tried again by itself, it takes none
 * either, so that what stands below doesn't jump each time.
 */
export function useQuietStatus(status: LoadStatus): LoadStatus {
  const [hasFailed, setFailed] = useState(false);
  const isSettled = status === "loaded" || status === "error";
  if (isSettled && hasFailed !== (status === "error")) setFailed(status === "error");
  return status === "loading" && hasFailed ? "error" : status;
}
