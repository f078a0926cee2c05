import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/** Who wants the way back before it closes a page. Phones keep such a list themselves. */
class BackWatchers extends ChangeNotifier {
  private watchers: readonly { readonly onPressed: () => void }[] = [];

  get count(): number {
    return this.watchers.length;
  }

  /** Until the returned end. */
  add(onPressed: () => void): Disposer {
    const watcher = { onPressed };
    this.change([...this.watchers, watcher]);
    return () => this.change(this.watchers.filter((one) => one !== watcher));
  }

  /** The latest has it. False: there is none. */
  press(): boolean {
    const latest = this.watchers.at(-1);
    latest?.onPressed();
    return latest !== undefined;
  }

  private change(watchers: typeof this.watchers) {
    this.watchers = watchers;
    this.notify();
  }
}

export const backWatchers = new BackWatchers();
