/*
 * Looks up whether an e-mail address, phone number or username is already in use, in two ways. The
 * e-mail address is checked while the player types and only raises an alert. The names are checked
 * in `letPass`, which holds the step up until the player changes the value or chooses to go on.
 * The brand's values decide which lookups take place, and `open` starts afresh for each form.
 */
import type { Backend } from "@/core/backend/Backend";
import { registrationValues } from "@/core/brand/registrationValues";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import { FieldCheck } from "@/core/forms/FieldCheck";
import { isEmailAddress } from "@/core/forms/isEmailAddress";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { RegistrationCheck } from "../page/RegistrationCheck";
import {
  buildExistenceRequest,
  type ExistingAccount,
  readExistingAccount,
  showAccountOf,
} from "./existingAccount";

/**
 * Warns newcomers if their e-mail address, phone number or username already has an account: they may
 * have forgotten it. Only some brands want this.
 */
export class ExistingAccountController extends ChangeNotifier implements RegistrationCheck {
  /** Values with which the player wants to register all the same. */
  private readonly accepted = new Set<string>();

  constructor(private readonly backend: Backend) {
    super();
  }

  open(form: RegistrationForm | undefined) {
    this.accepted.clear();
    this.disposeOwned("email", "name");
    const email = registrationValues.looksUpEmail ? form?.find("email") : undefined;
    if (!email) return;
    const check = new FieldCheck<{ readonly account?: ExistingAccount }>(this.backend, {
      concerns: isEmailAddress,
      // No answer gives no verdict, whereas an answer without an account gives an object with
      // `account` unset. Neither raises an alert.
      find: async (value, { request }) => {
        const decision = await request(buildExistenceRequest("email", value));
        return decision && { account: readExistingAccount(decision) };
      },
    });
    this.own(() => check.dispose(), "email");
    check.addListener(() => {
      if (check.verdict?.account) showAccountOf("email", String(email.sentValue ?? ""));
    });
    check.start();
    check.follow(email);
  }

  async letPass(step: DynamicFormStep): Promise<boolean> {
    for (const name of registrationValues.namesToLookUp) {
      const field = step.fields.find(({ definition }) => definition.keys.includes(name));
      // A field that isn't sent counts as empty, and empty values aren't looked up.
      const value = field?.isSent ? String(field.sentValue ?? "") : "";
      // Values are remembered without their field's name. After the player has accepted "anna",
      // the next press skips it without a request.
      if (value === "" || this.accepted.has(value)) continue;
      // Names are asked about one at a time. The first one taken ends the loop, so a second comes
      // up only at a later press.
      if (await this.isTaken(name, value)) {
        showAccountOf(name, value, () => this.accepted.add(value));
        return false;
      }
    }
    return true;
  }

  /** Resolves with false if there's no answer: the backend checks again when the account is opened. */
  private isTaken(name: "phone" | "username", value: string): Promise<boolean> {
    return new Promise((resolve) => {
      const command = buildExistenceRequest(name, value);
      this.own(
        this.backend.request(command, (outcome) => {
          // Any status other than "answered" resolves with false, so a lost connection doesn't
          // keep anyone from registering.
          const { status } = outcome;
          resolve(
            status === "answered" &&
              readExistingAccount({ isRefused: false, answer: outcome.answer }) !== undefined,
          );
        }),
        "name",
      );
    });
  }
}
