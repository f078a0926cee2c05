import { createContext, type EffectCallback, useContext } from "react";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";

/**
 * Whether the player can see a page, or another main tab covers it. It tells those who have to know,
 * and draws nothing: a tap on a tab is answered at once.
 */
export class PageSight extends ChangeNotifier {
  constructor(public isShown: boolean) {
    super();
  }

  setShown(next: boolean) {
    if (next === this.isShown) return;
    this.isShown = next;
    this.notify();
  }

  /** Like an effect that starts whenever the page comes in sight, and ends when it goes. */
  whileShown(start: EffectCallback): End {
    let end: ReturnType<EffectCallback>;
    let isOver = false;
    const follow = () => {
      end?.();
      end = this.isShown && !isOver ? start() : undefined;
    };
    const stop = this.addListener(follow);
    follow();
    return () => {
      isOver = true;
      stop();
      follow();
    };
  }
}

const Context = createContext(new PageSight(true));

/** For the page within. */
export const PageSightProvider = Context.Provider;

export const usePageSight = (): PageSight => useContext(Context);
