import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";

/**
 * Something that has a say in whether the player may go on, beside the rules of the fields. The
 * registration listens to it, and needs of it only what it has to say.
 */
export interface RegistrationCheck extends Pick<ChangeNotifier, "addListener"> {
  /** A new form is there to watch; nothing when the player has left it. */
  open?(form: RegistrationForm | undefined): void;
  /** The step's button waits for it. */
  isBusy?(step: DynamicFormStep): boolean;
  /** The step's button stays off. */
  isBlocking?(step: DynamicFormStep): boolean;
  /**
   * The player wants to go on. Asks anew where nobody could tell before: the answer may fill in what
   * is still missing. "true": they wait for it.
   */
  repeat?(step: DynamicFormStep): boolean;
  /**
   * The player wants to go on, and all fields of the step are right. Without a "true" they stay, and
   * the check tells them why. It has to end, also when no answer comes.
   */
  letPass?(step: DynamicFormStep): boolean | Promise<boolean>;
  /** What "register_user" takes along for it. */
  readonly proofs?: JsonObject;
  /** The backend refuses the registration. "true": the check has told the player. */
  takeRefusal?(answer: CustomCorvexAnswer): boolean;
}
