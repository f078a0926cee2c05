import { act, render } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { SmartImageWidget } from "./SmartImageWidget";

afterEach(() => vi.unstubAllGlobals());

test("a picture that doesn't load gives way to a sign, until there is another one", async () => {
  class Picture {
    onload?: (event: object) => void;
    onerror?: () => void;
    decode = async () => undefined;
    set src(address: string) {
      queueMicrotask(() => (address.includes("gone") ? this.onerror?.() : this.onload?.({})));
    }
  }
  vi.stubGlobal("Image", Picture);
  const view = render(<SmartImageWidget source="https://example.com/gone.png" />);
  const show = async (source: string | undefined) => {
    view.rerender(<SmartImageWidget source={source} />);
    await act(async () => {});
    return view.container.querySelector("svg") ? "sign" : "picture";
  };
  expect(await show("https://example.com/gone.png")).toBe("sign");
  expect(await show("https://example.com/there.png")).toBe("picture");
  expect(await show(undefined)).toBe("sign");
});
