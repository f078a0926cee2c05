import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Handlers that get "back" before the navigator closes a page. Only used in browsers: phones keep such a
 * list themselves.
 */
class BackHandlers extends ChangeNotifier {
  private handlers: readonly { readonly onPressed: () => void }[] = [];

  get count(): number {
    return this.handlers.length;
  }

  /** Returns a disposer that removes the handler. */
  add(onPressed: () => void): Disposer {
    const watcher = { onPressed };
    this.change([...this.handlers, watcher]);
    return () => this.change(this.handlers.filter((one) => one !== watcher));
  }

  /** Calls the latest handler. Returns false if there is none. */
  press(): boolean {
    const latest = this.handlers.at(-1);
    latest?.onPressed();
    return latest !== undefined;
  }

  private change(handlers: typeof this.handlers) {
    this.handlers = handlers;
    this.notify();
  }
}

export const backHandlers = new BackHandlers();
