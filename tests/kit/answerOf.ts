import { vi } from "vitest";

/** What comes of a request. Each leaves with the clock's next tick. */
export async function answerOf<Answer>(request: Promise<Answer>): Promise<Answer> {
  request.catch(() => undefined);
  await vi.advanceTimersByTimeAsync(10);
  return request;
}
