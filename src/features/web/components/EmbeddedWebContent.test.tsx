import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import * as appLinks from "@/core/links/handleAppLink";
import * as outside from "@/core/platform/openExternalUrl";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { EmbeddedWebContent } from "./EmbeddedWebContent";

let frame: WebFrameProps;
vi.mock("@/core/platform/WebFrame", () => ({
  WebFrame(props: WebFrameProps) {
    frame = props;
    return null;
  },
}));

test("a text leads on while the player sees it, and a video that wants a window gets the browser", async () => {
  const handleAppLink = vi.spyOn(appLinks, "handleAppLink").mockImplementation(() => {});
  const openExternalUrl = vi.spyOn(outside, "openExternalUrl").mockImplementation(() => {});
  render(<EmbeddedWebContent content="" />);
  await act(() => vi.advanceTimersByTimeAsync(1000));

  showAlert("Are you still there?");
  expect(frame.onNavigate?.("https://brand.test/promotions/7", true)).toBe(false);
  expect(handleAppLink).not.toHaveBeenCalled();
  alertQueue.reset();
  frame.onNavigate?.("https://brand.test/promotions/7", true);
  expect(handleAppLink).toHaveBeenCalledOnce();

  frame.onOpenWindow?.("https://www.youtube.com/watch?v=1");
  expect(openExternalUrl).toHaveBeenCalledWith("https://www.youtube.com/watch?v=1");
});
