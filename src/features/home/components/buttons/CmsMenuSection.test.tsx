import { act } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { homeValues } from "@/core/brand/homeValues";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { BannerService } from "@/features/content/BannerService";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { SectionWaitProvider } from "@/ui_kit/states/useSectionWait";
import { renderWith } from "~tests/renderWith";
import { CmsMenuSection } from "./CmsMenuSection";

let banners: BannerService;
let menus: CmsMenuController;

beforeEach(() => {
  const audience = {
    revision: 0,
    player: { id: "" },
    includes: () => true,
    addListener: () => () => undefined,
  } as unknown as ContentAudience;
  const lastOf = (known?: []) => ({ read: () => known, save: () => undefined }) as never;
  vi.stubGlobal("fetch", async () => Response.json({ data: [] }));
  banners = new BannerService(audience, lastOf());
  menus = new CmsMenuController(audience, lastOf([]));
});

afterEach(() => {
  banners.dispose();
  menus.dispose();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function open() {
  const setWaiting = vi.fn();
  renderWith(
    [banners, menus],
    <SectionWaitProvider value={setWaiting}>
      <CmsMenuSection />
    </SectionWaitProvider>,
  );
  return setWaiting;
}

test("the menu's buttons wait for the banners above them, which would move them", async () => {
  const setWaiting = open();
  expect(setWaiting).toHaveBeenLastCalledWith(true);
  await act(() => vi.advanceTimersByTimeAsync(10));
  expect(setWaiting).toHaveBeenLastCalledWith(false);
});

test("the menu's buttons don't wait for ever", async () => {
  vi.spyOn(banners, "isWaiting").mockReturnValue(true);
  const setWaiting = open();
  await act(() => vi.advanceTimersByTimeAsync(4000));
  expect(setWaiting).toHaveBeenLastCalledWith(true);
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(setWaiting).toHaveBeenLastCalledWith(false);
});

test("a brand without buttons has nothing to wait for", () => {
  vi.spyOn(homeValues, "hasHomeButtons", "get").mockReturnValue(false);
  expect(open()).not.toHaveBeenCalled();
});
