import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Notifies what waits between automatic retries that the player wants to retry now. */
class ManualRetries extends ChangeNotifier {
  /** Call it from buttons that say "Try again". */
  readonly run = (action: () => void) => {
    this.notify();
    action();
  };
}

export const manualRetries = new ManualRetries();
