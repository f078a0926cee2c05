/*
 * Checks what pictures show when loading fails, with the global `Image` replaced by a fake whose
 * outcome depends on the address and on a shared offline flag. After rendering, the tests await an
 * `act`, so that the fake's queued callback and the state change it causes are done before they
 * look for the icon.
 */
import { act, render } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { reconnects } from "@/core/http/reconnects";
import { BrandLogo } from "./BrandLogo";
import { SmartImageWidget } from "./SmartImageWidget";

/**
 * Shared by all fakes, so a test that sets it has to reset it, or later pictures fail too.
 */
let isOffline = false;

class Picture {
  onload?: (event: object) => void;
  onerror?: () => void;
  decode = async () => undefined;
  set src(address: string) {
    // Waits for a microtask, so handlers assigned just after `src` are still called.
    queueMicrotask(() =>
      isOffline || address.includes("gone") ? this.onerror?.() : this.onload?.({}),
    );
  }
}

beforeEach(() => vi.stubGlobal("Image", Picture));

afterEach(() => vi.unstubAllGlobals());

test("a failed picture shows an icon, until there is another source", async () => {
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

// The address lacks "gone", so only the flag makes it fail.
test("retries a failed picture after a reconnect", async () => {
  isOffline = true;
  const view = render(<SmartImageWidget source="https://example.com/banner.png" />);
  await act(async () => {});
  expect(view.container.querySelector("svg")).not.toBeNull();
  isOffline = false;
  await act(async () => reconnects.add());
  expect(view.container.querySelector("svg")).toBeNull();
});

test("a site's logo that fails to load shows nothing", async () => {
  const view = render(<BrandLogo picture="https://example.com/gone.png" />);
  await act(async () => {});
  expect(view.getByTestId("ImageLogo_CachedNetworkImage").childElementCount).toBe(0);
});
