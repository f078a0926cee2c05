import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";

/** In milliseconds. */
const timeout = 15_000;

/**
 * "opening": the page has answered, but doesn't show anything yet. "silent": it hasn't answered in time.
 */
type AnswerStatus = "loading" | "opening" | "ready" | "silent";

/**
 * The status of a web page that reports when it's ready. Without any report within 15 s, it's "silent"
 * until `retry`. Use `attempt` as the `key` of the page's frame.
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
