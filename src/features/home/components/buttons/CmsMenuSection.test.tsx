import { act } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { BannerService } from "@/features/content/BannerService";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { SectionWaitProvider } from "@/ui_kit/states/useSectionWait";
import { renderWith } from "~tests/renderWith";
import { CmsMenuSection } from "./CmsMenuSection";

afterEach(() => vi.unstubAllGlobals());

test("the menu's buttons wait for the banners above them, which would move them", async () => {
  const audience = {
    edition: 0,
    player: { id: "" },
    includes: () => true,
    addListener: () => () => undefined,
  } as unknown as ContentAudience;
  const lastOf = (known?: []) => ({ read: () => known, save: () => undefined }) as never;
  vi.stubGlobal("fetch", async () => Response.json({ data: [] }));
  const banners = new BannerService(audience, lastOf());
  const menus = new CmsMenuController(audience, lastOf([]));
  const setWaiting = vi.fn();
  renderWith(
    [banners, menus],
    <SectionWaitProvider value={setWaiting}>
      <CmsMenuSection />
    </SectionWaitProvider>,
  );
  expect(setWaiting).toHaveBeenLastCalledWith(true);
  await act(() => vi.advanceTimersByTimeAsync(10));
  expect(setWaiting).toHaveBeenLastCalledWith(false);
  banners.dispose();
  menus.dispose();
});
