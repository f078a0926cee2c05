import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { VerificationController } from "./VerificationController";

/**
 * A part of `VerificationController`, such as the documents. It lives as long as the controller, which
 * forwards its notifications.
 */
export abstract class VerificationPart extends ChangeNotifier {
  /** Don't use the other parts here: they may not exist yet. */
  constructor(protected readonly verification: VerificationController) {
    super();
  }

  /** Called once all parts exist. */
  start() {}
}
