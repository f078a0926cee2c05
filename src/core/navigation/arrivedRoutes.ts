import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";

/** The open routes, by their keys, whose page is there. */
class ArrivedRoutes extends ChangeNotifier {
  keys: readonly string[] = [];

  /** Until the returned end. */
  add(key: string): End {
    this.change([...this.keys, key]);
    return () => this.change(this.keys.filter((one) => one !== key));
  }

  private change(keys: readonly string[]) {
    this.keys = keys;
    this.notify();
  }
}

export const arrivedRoutes = new ArrivedRoutes();
