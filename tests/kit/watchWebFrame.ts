import { useEffect, useImperativeHandle } from "react";
import { type Mock, onTestFinished, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import * as platform from "@/core/platform/WebFrame";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";

interface WatchedFrame {
  /** The frame's props; with several frames, those of the last one rendered. */
  props: WebFrameProps;
  /** URLs of all frames so far. */
  readonly started: string[];
  readonly run: Mock<(script: string) => void>;
  readonly reload: Mock<() => void>;
  readonly post: Mock<(message: JsonObject, site: string) => void>;
}

let watched: WatchedFrame;

function SilentFrame(props: WebFrameProps) {
  const { page, ref } = props;
  const url = "url" in page ? page.url : page.baseUrl;
  const { run, reload, post } = watched;
  watched.props = props;
  useEffect(() => void watched.started.push(url), [url]);
  useImperativeHandle(ref, () => ({ run, post, reload, goBack: () => false }));
  return null as never;
}

/**
 * Mocks the web frame: it loads no page, and the test sends the page's messages. Uses a spy, since a
 * mocked module would stay mocked in the next test files.
 */
export function watchWebFrame(): WatchedFrame {
  const calls = { run: vi.fn(), reload: vi.fn(), post: vi.fn() };
  watched = { started: [], ...calls } as unknown as WatchedFrame;
  const spy = vi.spyOn(platform, "WebFrame").mockImplementation(SilentFrame);
  onTestFinished(() => spy.mockRestore());
  return watched;
}
