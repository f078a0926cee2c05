import type { ChangeNotifier } from "./ChangeNotifier";
import type { Disposer } from "./Disposer";
import { UpdateGate } from "./UpdateGate";

/** Collects news for views, and hands them on together when it's time. */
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

  /** Called with each piece of news: there may be more before it's time to `deliver`. */
  protected abstract deliverSoon(): void;

  protected deliver() {
    const listeners = [...this.due];
    this.due.clear();
    for (const listener of listeners) listener();
  }
}
