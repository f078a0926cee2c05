import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { BonusesController } from "./BonusesController";

/** A part of the `BonusesController`, which forwards its notifications and disposes it. */
export abstract class BonusesPart extends ChangeNotifier {
  constructor(protected readonly bonuses: BonusesController) {
    super();
  }

  /** Called on logout. */
  forget() {}
}
