import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { SiteFrame } from "./SiteFrame";

test("a site that only leads on to a page of the app leaves no empty page below it", async () => {
  const frame = watchWebFrame();
  const { opened } = watchPages();
  const close = vi.fn();
  render(<SiteFrame url="https://brand.test/help" close={close} />);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  frame.props.onNavigate?.("https://brand.test/information/help", true);
  expect(opened.map(({ name }) => name)).toEqual(["InformationPage"]);
  expect(close).toHaveBeenCalledOnce();

  act(() => frame.props.onLoad?.("https://brand.test/help", ""));
  frame.props.onNavigate?.("https://brand.test/information/terms", true);
  expect(opened).toHaveLength(2);
  expect(close).toHaveBeenCalledOnce();
});
