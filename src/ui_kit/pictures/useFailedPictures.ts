import { useCallback, useEffect, useState } from "react";
import { reconnects } from "@/core/http/reconnects";

const none: readonly string[] = [];

/** Remembers which pictures failed to load. All are retried after a reconnect. */
export function useFailedPictures() {
  const [failed, setFailed] = useState(none);
  const hasFailed = failed.length > 0;
  useEffect(
    () => (hasFailed ? reconnects.addListener(() => setFailed(none)) : undefined),
    [hasFailed],
  );
  const addFailed = useCallback((source: string) => setFailed((all) => [...all, source]), []);
  return { failed, addFailed };
}
