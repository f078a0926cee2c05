import { createContext, useContext } from "react";
import { after } from "@/core/time/timers";
import type { ChangeNotifier } from "./ChangeNotifier";
import type { Disposer } from "./Disposer";

/** A view comes back as it was left, without waiting for its news. They follow so much later. */
const updateDelay = 50;

/**
 * Keeps news from views that nobody sees. Shown again, each redraws once, and only if what it reads
 * is different by then.
 */
export class UpdateGate {
  /** Whether the views can be seen. */
  isOpen = false;
  private readonly waiting = new Set<() => void>();

  /** The views can be seen until the returned end. */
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

/** For all views within. */
export const UpdateGateProvider = Context.Provider;

export const useUpdateGate = (): UpdateGate | undefined => useContext(Context);
