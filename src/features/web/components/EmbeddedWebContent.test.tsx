/*
 * Checks what EmbeddedWebContent does with links and new windows, and that it doesn't count as an
 * open web page. The real web frame is replaced by a watcher, whose props the tests call as the
 * page would.
 */
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import * as appLinks from "@/core/links/handleAppLink";
import * as outside from "@/core/platform/openExternalUrl";
import { openWebPages } from "@/core/platform/openWebPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { EmbeddedWebContent } from "./EmbeddedWebContent";

test("a text leads on while the player sees it, and a video that wants a window gets the browser", async () => {
  const frame = watchWebFrame();
  const handleAppLink = vi.spyOn(appLinks, "handleAppLink").mockImplementation(() => {});
  const openExternalUrl = vi.spyOn(outside, "openExternalUrl").mockImplementation(() => {});
  render(<EmbeddedWebContent content="" />);
  await act(() => vi.advanceTimersByTimeAsync(1000));

  // An open alert covers the text, so a link followed now is swallowed: the frame doesn't load it
  // and the app doesn't act on it. Once the queue is empty, the same address leads on.
  showAlert("Are you still there?");
  expect(frame.props.onNavigate?.("https://brand.test/promotions/7", true)).toBe(false);
  expect(handleAppLink).not.toHaveBeenCalled();
  alertQueue.reset();
  frame.props.onNavigate?.("https://brand.test/promotions/7", true);
  expect(handleAppLink).toHaveBeenCalledOnce();

  frame.props.onOpenWindow?.("https://www.youtube.com/watch?v=1");
  expect(openExternalUrl).toHaveBeenCalledWith("https://www.youtube.com/watch?v=1");
});

test("what web pages leave on the phone can go while the player reads a text", () => {
  watchWebFrame();
  render(<EmbeddedWebContent content="" />);
  // The text is on the screen, yet the count stays at 0.
  expect(openWebPages.count).toBe(0);
});
