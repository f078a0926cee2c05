import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { exitSentinelUrl } from "@/core/links/gameSentinels";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { GameFrame } from "./GameFrame";

let frame: WebFrameProps;
vi.mock("@/core/platform/WebFrame", () => ({
  WebFrame(props: WebFrameProps) {
    frame = props;
    return null;
  },
}));

const launch = "https://games.brand.test/LaunchGame?gameId=5&openType=fun";

async function open() {
  const close = vi.fn();
  render(<GameFrame url={launch} place="casino_frame_fun" close={close} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  return close;
}

test("a game ends as its maker has it end, but asks for nothing from below an alert", async () => {
  const close = await open();
  showAlert("Are you still there?");
  expect(frame.onNavigate?.(exitSentinelUrl, true)).toBe(false);
  expect(close).not.toHaveBeenCalled();
  alertQueue.reset();
  frame.onNavigate?.(exitSentinelUrl, true);
  frame.onConsole?.("log", "exiturl //exit.rivolo.invalid/");
  frame.onConsole?.("log", "no DefaultGmApi.goToLobby here");
  frame.onMessage?.("openBP", undefined);
  frame.onOpenWindow?.(exitSentinelUrl);
  expect(close).toHaveBeenCalledTimes(4);
});
