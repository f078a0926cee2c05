import type { ChangeNotifier } from "./ChangeNotifier";
import type { Disposer } from "./Disposer";
import { UpdateGate } from "./UpdateGate";

/** Collects the updates of its views and delivers them in batches. */
export abstract class BatchedUpdates extends UpdateGate {
  private readonly due = new Set<() => void>();

  constructor(private readonly outer: UpdateGate | undefined) {
    super();
  }

  override listen(notifier: ChangeNotifier, listener: () => void): Disposer {
    const take = () => {
      this.due.add(listener);
      this.deliverSoon();
    };
    const dispose = this.outer?.listen(notifier, take) ?? notifier.addListener(take);
    return () => {
      dispose();
      this.due.delete(listener);
    };
  }

  protected get hasUpdates(): boolean {
    return this.due.size > 0;
  }

  /**
   * Called on each update. Must schedule a `deliver` instead of calling it at once, since more updates
   * may follow.
   */
  protected abstract deliverSoon(): void;

  protected deliver() {
    const listeners = [...this.due];
    this.due.clear();
    for (const listener of listeners) listener();
  }
}
