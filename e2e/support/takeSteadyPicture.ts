import type { Page } from "playwright-core";

/** Saves a picture of the page once it has stopped changing. */
export async function takeSteadyPicture(page: Page, path: string) {
  await page.evaluate(waitUntilSteady);
  // Pages within the page are none of its drawing.
  await Promise.all(page.frames().map((frame) => frame.waitForLoadState()));
  // One that has just loaded hasn't been painted yet.
  if (page.frames().length > 1) await page.waitForTimeout(300);
  await page.screenshot({ path, animations: "disabled", caret: "hide" });
}

/**
 * Runs in the page: waits until nothing was drawn for 200 ms and the page and all its pictures are there,
 * but not for ever. It counts its pauses, as the page's clock may stand still.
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
  // Carousels move by scrolling, which changes nothing in the document.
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
