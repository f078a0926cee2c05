import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/**
 * Notifies its listeners when the player taps "Try again" on a page. A failed CAPTCHA validation is then
 * repeated at once, instead of after its pause: no request is sent until it succeeds.
 */
class ManualRetries extends ChangeNotifier {
  /** Call it from buttons that say "Try again". */
  readonly run = (action: () => void) => {
    this.notify();
    action();
  };
}

export const manualRetries = new ManualRetries();
