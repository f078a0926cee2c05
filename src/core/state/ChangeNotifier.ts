import { reportError } from "@/core/diagnostics/reportError";
import type { Disposer } from "./Disposer";

/**
 * The base of every controller: state that screens subscribe to, and the disposal of all that it
 * started.
 */
export abstract class ChangeNotifier {
  private readonly listeners = new Set<() => void>();
  private readonly owned = new Map<unknown, Disposer>();
  private disposed = false;

  get isDisposed() {
    return this.disposed;
  }

  /** Calls the listener after each change. Returns a disposer that removes it. */
  readonly addListener = (listener: () => void): Disposer => {
    const entry = () => listener();
    this.listeners.add(entry);
    return () => this.listeners.delete(entry);
  };

  /** Runs all owned disposers. From then on, `notify` does nothing. */
  dispose() {
    this.disposed = true;
    for (const dispose of [...this.owned.values()]) dispose();
    this.listeners.clear();
  }

  /**
   * Keeps the disposer of something that was just started, and runs it on `dispose`. A slot holds one at
   * a time: what it held before is disposed first. Returns a function that disposes it early.
   */
  protected own(dispose: Disposer, slot: unknown = dispose): Disposer {
    this.owned.get(slot)?.();
    const disposeOnce = () => {
      if (this.owned.get(slot) !== disposeOnce) return;
      this.owned.delete(slot);
      dispose();
    };
    this.owned.set(slot, disposeOnce);
    if (this.disposed) disposeOnce();
    return disposeOnce;
  }

  /** Disposes what these slots hold, if anything. */
  protected disposeOwned(...slots: readonly unknown[]) {
    for (const slot of slots) this.owned.get(slot)?.();
  }

  /**
   * Makes other notifiers parts of this one: their changes notify its listeners, and they're disposed
   * with it.
   */
  protected include(...parts: readonly ChangeNotifier[]) {
    for (const part of parts) {
      this.own(() => part.dispose());
      this.own(part.addListener(() => this.notify()));
    }
  }

  protected notify() {
    if (this.disposed) return;
    for (const listener of [...this.listeners]) {
      try {
        listener();
      } catch (error) {
        reportError(error, `${this.constructor.name} listener`);
      }
    }
  }
}
