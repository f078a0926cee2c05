import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/** The web pages that stand in the app, and may still need what they keep on the phone. */
class OpenWebPages extends ChangeNotifier {
  count = 0;

  /** One more, until the returned end. */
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
