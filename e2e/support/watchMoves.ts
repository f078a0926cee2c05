import type { Page } from "playwright-core";

/** Elements that changed their place though nobody had touched the page just before. */
interface LayoutShift extends PerformanceEntry {
  readonly hadRecentInput: boolean;
  readonly sources: readonly {
    readonly node?: Node;
    readonly previousRect: DOMRect;
    readonly currentRect: DOMRect;
  }[];
}

/** From now on notes what moves up or down by itself. Its answer tells the words that stand there. */
export async function watchMoves(page: Page): Promise<() => Promise<string[]>> {
  const moves = await page.evaluateHandle(() => {
    const moves: string[] = [];
    new PerformanceObserver((list) => {
      for (const { hadRecentInput, sources } of list.getEntries() as LayoutShift[]) {
        if (hadRecentInput) continue;
        for (const { node, previousRect, currentRect } of sources) {
          // What comes into sight or leaves it has no place there.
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
