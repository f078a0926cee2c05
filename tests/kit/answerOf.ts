import { vi } from "vitest";

/** Waits for a request's answer. Requests leave with the fake clock's next tick. */
export async function answerOf<Answer>(request: Promise<Answer>): Promise<Answer> {
  request.catch(() => undefined);
  await vi.advanceTimersByTimeAsync(10);
  return request;
}
