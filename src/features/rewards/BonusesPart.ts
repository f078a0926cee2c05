import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { BonusesController } from "./BonusesController";

/** A part of the bonuses. It lives as long as the controller, which passes its changes on. */
export abstract class BonusesPart extends ChangeNotifier {
  constructor(protected readonly bonuses: BonusesController) {
    super();
  }

  /** The player has left. */
  forget() {}
}
