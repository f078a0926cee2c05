import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/** Counts the web pages open in the app, whose cookies and files are still needed. */
class OpenWebPages extends ChangeNotifier {
  count = 0;

  /** Returns a disposer that counts down again. */
  readonly add = (): Disposer => {
    this.change(1);
    return () => this.change(-1);
  };

  private change(difference: number) {
    this.count += difference;
    this.notify();
  }
}

export const openWebPages = new OpenWebPages();
