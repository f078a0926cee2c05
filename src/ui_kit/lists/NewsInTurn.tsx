import { type ReactNode, useEffect, useState } from "react";
import type { Disposer } from "@/core/state/Disposer";
import { drawTurns } from "@/core/state/DrawTurns";
import { GatheredNews } from "@/core/state/GatheredNews";
import { RestProvider, useRest } from "@/core/state/Rest";
import { after } from "@/core/time/timers";

class TurnNews extends GatheredNews {
  private isInLine = false;
  private endTurn: Disposer | undefined;
  private stopPause: Disposer | undefined;

  stop() {
    this.isInLine = false;
    this.stopPause?.();
    this.endTurn?.();
  }

  protected override deliverSoon() {
    if (this.isInLine) return;
    this.isInLine = true;
    const draw = () => {
      this.deliver();
      // By then it's drawn.
      this.stopPause = after(0, () => this.goOn());
    };
    this.endTurn = drawTurns.wait(draw, true);
  }

  private goOn() {
    this.stop();
    if (this.hasNews) this.deliverSoon();
  }
}

/**
 * Sections of a page within get their news one after the other: the answers of a start come all at
 * once, and a finger would wait until everything is drawn.
 */
export function NewsInTurn({ children }: { readonly children: ReactNode }) {
  const outer = useRest();
  const [news] = useState(() => new TurnNews(outer));
  useEffect(() => () => news.stop(), [news]);
  return <RestProvider value={news}>{children}</RestProvider>;
}
