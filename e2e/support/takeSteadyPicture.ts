import type { Page } from "playwright-core";

/** Saves a picture of the page once it has stopped changing. */
export async function takeSteadyPicture(page: Page, path: string) {
  await page.evaluate(waitUntilSteady);
  // Iframes aren't covered by `waitUntilSteady`.
  await Promise.all(page.frames().map((frame) => frame.waitForLoadState()));
  // A loaded iframe still has to be painted.
  if (page.frames().length > 1) await page.waitForTimeout(300);
  await page.screenshot({ path, animations: "disabled", caret: "hide" });
}

/**
 * Runs in the page. Waits until all pictures are loaded and nothing has changed for 200 ms, but not
 * forever. Counts its pauses instead of the time, since the page's clock may be stopped.
 */
async function waitUntilSteady() {
  let quietPauses = 0;
  const observer = new MutationObserver(() => {
    quietPauses = 0;
  });
  observer.observe(document, {
    attributes: true,
    characterData: true,
    childList: true,
    subtree: true,
  });
  // Scrolling carousels aren't steady, either, but don't change the document.
  const end = new AbortController();
  const options = { capture: true, signal: end.signal };
  addEventListener("scroll", () => (quietPauses = 0), options);
  for (let pause = 0; pause < 60 && quietPauses < 4; pause++) {
    await new Promise((resolve) => setTimeout(resolve, 50));
    const isLoading =
      document.querySelector("[data-testid=ComingPage]") !== null ||
      [...document.images].some((image) => !image.complete);
    quietPauses = isLoading ? 0 : quietPauses + 1;
  }
  observer.disconnect();
  end.abort();
}
