/*
 * Checks that the editors' buttons appear together rather than one after another. It renders them
 * with real banner and menu controllers over a stubbed fetch, and watches both the text and what
 * the section reports to its wait provider.
 */
import { act } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { BannerService } from "@/features/content/BannerService";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { SectionWaitProvider } from "@/ui_kit/states/useSectionWait";
import { renderWith } from "~tests/renderWith";
import { EditorsButtons } from "./EditorsButtons";

afterEach(() => vi.unstubAllGlobals());

test("no button is there before all of them are known", async () => {
  // This feature needs no reply from the CMS, yet its button must not show up ahead of the others.
  setSiteConfigJson({ features: { tinder: { enabled: true } } });
  const audience = {
    revision: 0,
    player: { id: "" },
    includes: () => true,
    addListener: () => () => undefined,
  } as unknown as ContentAudience;
  // The store holds nothing, so the controllers can't start from saved content.
  const nothing = { read: () => undefined, save: () => undefined } as never;
  vi.stubGlobal("fetch", async () => Response.json({ data: [] }));
  const banners = new BannerService(audience, nothing);
  const menus = new CmsMenuController(audience, nothing);
  const setWaiting = vi.fn();
  const { container } = renderWith(
    [banners, menus],
    <SectionWaitProvider value={setWaiting}>
      <EditorsButtons />
    </SectionWaitProvider>,
  );
  // Checked right after the first render, while the stubbed replies are still pending: no text
  // yet, and the section reports that it waits.
  expect([container.textContent, setWaiting.mock.lastCall]).toEqual(["", ["aside"]]);
  await act(() => vi.advanceTimersByTimeAsync(10));
  expect(container.textContent).not.toBe("");
  expect(setWaiting).toHaveBeenLastCalledWith(false);
  banners.dispose();
  menus.dispose();
});
