import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/** The open routes, by their keys, whose page is there. */
class LoadedRoutes extends ChangeNotifier {
  keys: readonly string[] = [];

  /** Until the returned end. */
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
