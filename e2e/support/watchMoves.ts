import type { Page } from "playwright-core";

/**
 * The browser's entry for elements that moved. `hadRecentInput`: the player had just touched the page.
 */
interface LayoutShift extends PerformanceEntry {
  readonly hadRecentInput: boolean;
  readonly sources: readonly {
    readonly node?: Node;
    readonly previousRect: DOMRect;
    readonly currentRect: DOMRect;
  }[];
}

/**
 * Records what moves vertically by itself from now on. Returns a function that returns the texts of the
 * moved elements.
 */
export async function watchMoves(page: Page): Promise<() => Promise<string[]>> {
  const moves = await page.evaluateHandle(() => {
    const moves: string[] = [];
    new PerformanceObserver((list) => {
      for (const { hadRecentInput, sources } of list.getEntries() as LayoutShift[]) {
        if (hadRecentInput) continue;
        for (const { node, previousRect, currentRect } of sources) {
          // Ignores elements that have just become visible or hidden: a hidden element has no position.
          const isSeen = previousRect.height > 0 && currentRect.height > 0;
          const way = Math.round(currentRect.y - previousRect.y);
          if (isSeen && way !== 0) moves.push(`${way} ${node?.textContent?.slice(0, 60)}`);
        }
      }
    }).observe({ type: "layout-shift" });
    return moves;
  });
  return () => moves.jsonValue();
}
