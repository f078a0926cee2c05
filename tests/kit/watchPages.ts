import { onTestFinished, vi } from "vitest";
import { navigator, type RouteParams, settlePage } from "@/core/navigation/openPage";

/**
 * Mocks navigation: records the opened pages instead of showing them. `close` closes the last one with a
 * result.
 */
export function watchPages() {
  const opened: RouteParams[] = [];
  const isReady = vi.spyOn(navigator, "isReady").mockReturnValue(true);
  const getRootState = vi.spyOn(navigator, "getRootState").mockReturnValue({ routes: [] } as never);
  const dispatch = vi.spyOn(navigator, "dispatch").mockImplementation((push) => {
    opened.push((push as { payload: { params: RouteParams } }).payload.params);
  });
  onTestFinished(() => {
    isReady.mockRestore();
    getRootState.mockRestore();
    dispatch.mockRestore();
  });
  return {
    opened,
    async close(result?: unknown) {
      settlePage(opened.at(-1)?.ticket, result);
      await vi.advanceTimersByTimeAsync(0);
    },
  };
}
