import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Tells whoever lets some time pass after a failure that the player doesn't want to wait. */
class ManualRetries extends ChangeNotifier {
  /** What a button does that says "Try again". */
  readonly run = (action: () => void) => {
    this.notify();
    action();
  };
}

export const manualRetries = new ManualRetries();
