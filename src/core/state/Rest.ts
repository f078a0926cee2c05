import { createContext, useContext } from "react";
import { after } from "@/core/time/timers";
import type { ChangeNotifier } from "./ChangeNotifier";
import type { Disposer } from "./Disposer";

/** A view comes back as it was left, without waiting for its news. They follow so much later. */
const newsDelay = 50;

/**
 * Keeps news from views that nobody sees. Shown again, each redraws once, and only if what it reads
 * is different by then.
 */
export class Rest {
  /** Whether the views can be seen. */
  isOver = false;
  private readonly waiting = new Set<() => void>();

  /** The views can be seen until the returned end. */
  interrupt(): Disposer {
    const stopWaiting = after(newsDelay, () => {
      this.isOver = true;
      const listeners = [...this.waiting];
      this.waiting.clear();
      for (const listener of listeners) listener();
    });
    return () => {
      stopWaiting();
      this.isOver = false;
    };
  }

  listen(notifier: ChangeNotifier, listener: () => void): Disposer {
    const end = notifier.addListener(() => {
      if (this.isOver) listener();
      else this.waiting.add(listener);
    });
    return () => {
      end();
      this.waiting.delete(listener);
    };
  }
}

const Context = createContext<Rest | undefined>(undefined);

/** For all views within. */
export const RestProvider = Context.Provider;

export const useRest = (): Rest | undefined => useContext(Context);
