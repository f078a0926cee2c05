import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

/** Milliseconds after which no answer will come. */
const timeout = 15_000;

/** "opening": it has answered, but there's nothing to see yet. */
type AnswerStatus = "loading" | "opening" | "ready" | "silent";

/**
 * How far a page is that says by itself when it's ready. One that says nothing is "silent" after a
 * while, until `retry` begins anew. `attempt` is the key of its frame.
 */
export function useAnsweringPage() {
  const [status, setStatus] = useState<AnswerStatus>("loading");
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt has its time.
  useEffect(
    () => after(timeout, () => setStatus((now) => (now === "loading" ? "silent" : now))),
    [attempt],
  );
  const retry = () => {
    setStatus("loading");
    setAttempt(attempt + 1);
  };
  return { status, setStatus, attempt, retry };
}
