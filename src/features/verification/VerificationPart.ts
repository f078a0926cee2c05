import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { VerificationController } from "./VerificationController";

/** One way to prove who the player is. It lives as long as the controller, which passes its changes on. */
export abstract class VerificationPart extends ChangeNotifier {
  /** The other parts aren't there yet while this one is made. */
  constructor(protected readonly verification: VerificationController) {
    super();
  }

  /** Called once, when all parts are there. */
  start() {}
}
