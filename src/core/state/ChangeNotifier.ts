import { reportError } from "@/core/diagnostics/reportError";
import type { Disposer } from "./Disposer";

/** The base of every controller: state that screens watch, and an end to all that it started. */
export abstract class ChangeNotifier {
  private readonly listeners = new Set<() => void>();
  private readonly owned = new Map<unknown, Disposer>();
  private disposed = false;

  get isDisposed() {
    return this.disposed;
  }

  /** Calls the listener after each change, until the returned end. */
  readonly addListener = (listener: () => void): Disposer => {
    const entry = () => listener();
    this.listeners.add(entry);
    return () => this.listeners.delete(entry);
  };

  /** Ends all that is owned. What arrives later changes nothing any more. */
  dispose() {
    this.disposed = true;
    for (const dispose of [...this.owned.values()]) dispose();
    this.listeners.clear();
  }

  /**
   * Keeps the end of something that was just started, for `dispose`. A slot holds one thing at a
   * time: what it held before ends first. The result ends it early.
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

  /** Ends what these slots hold, if anything. */
  protected disposeOwned(...slots: readonly unknown[]) {
    for (const slot of slots) this.owned.get(slot)?.();
  }

  /** They are parts of this one: their changes are its own, and they end with it. */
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
