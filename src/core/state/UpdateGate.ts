import { createContext, useContext } from "react";
import { after } from "@/core/time/timers";
import type { ChangeNotifier } from "./ChangeNotifier";
import type { Disposer } from "./Disposer";

/**
 * In ms. A view is shown again at once, as it was left; the updates that it missed follow after this
 * delay.
 */
const updateDelay = 50;

/**
 * Holds updates back while a view is hidden. Shown again, each component re-renders once, and only if
 * what it reads has changed.
 */
export class UpdateGate {
  /** Whether updates pass: the views are visible. */
  isOpen = false;
  private readonly waiting = new Set<() => void>();

  /** Lets updates pass while the views are visible: until the returned disposer is called. */
  open(): Disposer {
    const stopWaiting = after(updateDelay, () => {
      this.isOpen = true;
      const listeners = [...this.waiting];
      this.waiting.clear();
      for (const listener of listeners) listener();
    });
    return () => {
      stopWaiting();
      this.isOpen = false;
    };
  }

  listen(notifier: ChangeNotifier, listener: () => void): Disposer {
    const dispose = notifier.addListener(() => {
      if (this.isOpen) listener();
      else this.waiting.add(listener);
    });
    return () => {
      dispose();
      this.waiting.delete(listener);
    };
  }
}

const Context = createContext<UpdateGate | undefined>(undefined);

/** All views inside use this gate: while it's closed, they don't re-render. */
export const UpdateGateProvider = Context.Provider;

export const useUpdateGate = (): UpdateGate | undefined => useContext(Context);
