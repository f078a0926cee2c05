import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";

/** Shows one reminder after the other, as soon as the player has answered the last. */
export class ReminderQueue extends ChangeNotifier {
  private readonly waiting = new Map<string, () => Disposer>();

  /** Replaces a waiting reminder of the same name. */
  add(name: string, show: () => Disposer) {
    this.waiting.set(name, show);
    if (this.waiting.size === 1) this.wait();
  }

  /** Also removes the reminder that is being shown. */
  clear() {
    this.waiting.clear();
    this.disposeOwned("turn", "shown");
  }

  private wait() {
    this.own(
      whenNoOverlay(() => this.showNext()),
      "turn",
    );
  }

  private showNext() {
    const [next] = this.waiting;
    if (!next) return;
    const [name, show] = next;
    this.waiting.delete(name);
    this.own(show(), "shown");
    if (this.waiting.size > 0) this.wait();
  }
}
