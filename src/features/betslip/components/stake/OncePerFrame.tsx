import { type ReactNode, useEffect, useState } from "react";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { Rest, RestProvider, useRest } from "@/core/state/Rest";

/** Collects news for views and hands them on when the next frame is about to be drawn. */
class FrameNews extends Rest {
  private readonly due = new Set<() => void>();
  private frame: number | undefined;

  constructor(private readonly outer: Rest | undefined) {
    super();
  }

  override listen(notifier: ChangeNotifier, listener: () => void): End {
    const take = () => {
      this.due.add(listener);
      this.frame ??= requestAnimationFrame(() => this.deliver());
    };
    const end = this.outer?.listen(notifier, take) ?? notifier.addListener(take);
    return () => {
      end();
      this.due.delete(listener);
    };
  }

  stop() {
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
    this.frame = undefined;
  }

  private deliver() {
    this.frame = undefined;
    const listeners = [...this.due];
    this.due.clear();
    for (const listener of listeners) listener();
  }
}

/**
 * Views within are drawn anew once a frame, however many prices have moved: so a slow phone keeps up,
 * and what a bet costs always fits the prices beside it. A field in here shows at once what is typed.
 */
export function OncePerFrame({ children }: { readonly children: ReactNode }) {
  const outer = useRest();
  const [news] = useState(() => new FrameNews(outer));
  useEffect(() => () => news.stop(), [news]);
  return <RestProvider value={news}>{children}</RestProvider>;
}
