import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { watchPages } from "~tests/watchPages";
import { SiteFrame } from "./SiteFrame";

let frame: WebFrameProps;
vi.mock("@/core/platform/WebFrame", () => ({
  WebFrame(props: WebFrameProps) {
    frame = props;
    return null;
  },
}));

test("a site that only leads on to a page of the app leaves no empty page below it", async () => {
  const { opened } = watchPages();
  const close = vi.fn();
  render(<SiteFrame url="https://brand.test/help" close={close} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  frame.onNavigate?.("https://brand.test/information/help", true);
  expect(opened.map(({ name }) => name)).toEqual(["InformationPage"]);
  expect(close).toHaveBeenCalledOnce();

  act(() => frame.onLoad?.("https://brand.test/help", ""));
  frame.onNavigate?.("https://brand.test/information/terms", true);
  expect(opened).toHaveLength(2);
  expect(close).toHaveBeenCalledOnce();
});
