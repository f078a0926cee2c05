import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";

/**
 * A check that can keep the player on a step, beyond the validation of the fields. The registration
 * listens to it, and calls only the methods that it has.
 */
export interface RegistrationCheck extends Pick<ChangeNotifier, "addListener"> {
  /** Called with each new form; `undefined` when the player has closed it. */
  open?(form: RegistrationForm | undefined): void;
  /** Whether the step's button shows a spinner. */
  isBusy?(step: DynamicFormStep): boolean;
  /** Whether the step's button is disabled. */
  isBlocking?(step: DynamicFormStep): boolean;
  /**
   * Called when the player taps the button. Retries a check that has failed, since its result may fill
   * in missing fields. Returns true if the player has to wait for that.
   */
  repeat?(step: DynamicFormStep): boolean;
  /**
   * Called when the player taps the button and all fields of the step are valid. Returns whether they
   * may go on; if not, the check shows why. Has to resolve even if there's no answer.
   */
  letPass?(step: DynamicFormStep): boolean | Promise<boolean>;
  /** Parameters that the check adds to the command "register_user". */
  readonly proofs?: JsonObject;
  /** Called if the backend refuses the registration. Returns true if the check has shown why. */
  takeRefusal?(answer: CustomCorvexAnswer): boolean;
}
