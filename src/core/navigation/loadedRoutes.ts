import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/** Keys of the open routes whose page component has loaded. */
class LoadedRoutes extends ChangeNotifier {
  keys: readonly string[] = [];

  /** Returns a disposer that removes the key. */
  add(key: string): Disposer {
    this.change([...this.keys, key]);
    return () => this.change(this.keys.filter((one) => one !== key));
  }

  private change(keys: readonly string[]) {
    this.keys = keys;
    this.notify();
  }
}

export const loadedRoutes = new LoadedRoutes();
