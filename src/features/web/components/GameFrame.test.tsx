/*
 * Fires a web view's callbacks at a play-money game and counts how often the game gets its page
 * closed. `open` lets a second of timers pass before it hands back the frame and the `close` spy.
 */
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { exitSentinelUrl } from "@/core/links/gameSentinels";
import { watchWebFrame } from "~tests/watchWebFrame";
import { GameFrame } from "./GameFrame";

const launch = "https://games.brand.test/LaunchGame?gameId=5&openType=fun";

async function open() {
  const frame = watchWebFrame();
  const close = vi.fn();
  render(<GameFrame url={launch} place="casino_frame_fun" close={close} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  return { frame, close };
}

test("a game ends as its maker has it end, but asks for nothing from below an alert", async () => {
  const { frame, close } = await open();
  showAlert("Are you still there?");
  // The link is refused either way, but a wish made below an alert is dropped, not kept: the final
  // count is four, not five.
  expect(frame.props.onNavigate?.(exitSentinelUrl, true)).toBe(false);
  expect(close).not.toHaveBeenCalled();
  alertQueue.reset();
  frame.props.onNavigate?.(exitSentinelUrl, true);
  frame.props.onConsole?.("log", "exiturl //exit.rivolo.invalid/");
  // Exit words must be the whole console text, so this line closes nothing.
  frame.props.onConsole?.("log", "no DefaultGmApi.goToLobby here");
  frame.props.onMessage?.("openBP", undefined);
  frame.props.onOpenWindow?.(exitSentinelUrl);
  expect(close).toHaveBeenCalledTimes(4);
});
