/*
 * Looks up the holder of the tax number typed into the registration form and decides whether the
 * player may go on. `open` ties a `FieldCheck` to the CPF field; the check runs `find`, and its
 * listener, `onChecked`, copies a new verdict, fills in the form and shows alerts. The page asks
 * `isBusy`, `isBlocking`, `repeat` and `letPass`, which read that copied verdict and the check's
 * status. Nothing works before `open`, and a form without a CPF field lets every step pass.
 */
import type { Backend } from "@/core/backend/Backend";
import { showAlert } from "@/core/feedback/showAlert";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import { FieldCheck, type InquiryTransport } from "@/core/forms/FieldCheck";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import { isCpf } from "@/core/forms/nationalNumbers";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { translate } from "@/core/localization/translate";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { RegistrationCheck } from "../page/RegistrationCheck";
import { type CpfInfo, readCpfInfo } from "./CpfInfo";
import {
  buildExistenceRequest,
  type ExistingAccount,
  readExistingAccount,
  showAccountOfCpf,
} from "./existingAccount";
import { fillIn } from "./fillIn";
import { screenCpf } from "./screenCpf";

/**
 * No verdict at all means that the number is unchecked, still being checked, or that the check
 * failed. Of these kinds only "found" with `isAccepted` lets the player go on.
 */
type Verdict =
  | { readonly kind: "known"; readonly account: ExistingAccount }
  | { readonly kind: "refused"; readonly text: string }
  | { readonly kind: "found"; readonly holder: CpfInfo; readonly isAccepted: boolean };

const wrongCpf = { key: "REGISTRATION.VALIDATORS.VALIDATE_CPF" };

/**
 * Checks a Brazilian tax number (CPF): whether its holder has an account, who they are and whether they
 * may play. The player can't go on until the current number has passed.
 */
export class CpfCheckController extends ChangeNotifier implements RegistrationCheck {
  private form?: RegistrationForm;
  private field?: FormFieldState;
  private check?: FieldCheck<Verdict>;
  private verdict?: Verdict;

  constructor(private readonly backend: Backend) {
    super();
  }

  open(form: RegistrationForm | undefined) {
    const field = form?.steps
      .flatMap((step) => step.fields)
      .find(({ definition }) => definition.settings.type === "cpf");
    const check = new FieldCheck<Verdict>(this.backend, {
      concerns: (value) => value.length === 11 && isCpf(value),
      find: (cpf, transport) => this.find(cpf, transport),
    });
    this.own(() => check.dispose(), "check");
    this.form = form;
    this.field = field;
    this.check = check;
    // The verdict belonged to the previous form and must not let a number in the new one pass.
    this.verdict = undefined;
    check.addListener(() => this.onChecked());
    this.notify();
    if (!field) return;
    check.start();
    check.follow(field);
  }

  get isChecking(): boolean {
    return this.check?.status === "checking";
  }

  /** The person to whom the tax number belongs. */
  get holder(): CpfInfo | undefined {
    return this.verdict?.kind === "found" ? this.verdict.holder : undefined;
  }

  get isAccepted(): boolean {
    return this.verdict?.kind === "found" && this.verdict.isAccepted;
  }

  get errorText(): string | undefined {
    return this.check?.status === "failed"
      ? translate("CORVEX_CODES_ERRORS.NO_RESPONSE_FROM_DRONE")
      : undefined;
  }

  isBusy(): boolean {
    return this.isChecking;
  }

  /**
   * True only for a final "no" to this number. An existing account or a failed check doesn't block
   * here, though `letPass` still holds the player up.
   */
  isBlocking(): boolean {
    const { verdict, field } = this;
    if (!field?.isShown) return false;
    return verdict?.kind === "refused" || (verdict?.kind === "found" && !verdict.isAccepted);
  }

  repeat(step: DynamicFormStep): boolean {
    const { field, check } = this;
    if (!field?.isShown || !step.fields.includes(field) || check?.status !== "failed") return false;
    check.retry();
    return true;
  }

  letPass(step: DynamicFormStep): boolean {
    const { field, check, verdict } = this;
    if (!field?.isShown || !step.fields.includes(field) || this.isAccepted) return true;
    // The number may be optional.
    if (!field.value) return true;
    // A known account gets its alert again. Otherwise the check is retried, but this press still
    // returns false: the player has to press again once the number has been accepted.
    if (verdict?.kind === "known") showAccountOfCpf(verdict.account);
    else check?.retry();
    // The backend isn't asked about an invalid number. The form's own validation may have accepted it,
    // so the error has to be set here.
    if (check?.status === "none") field.setError(wrongCpf);
    return false;
  }

  /**
   * Asks in three stages, each only if the one before allows it: account, register, screening.
   * Undefined means that an answer was missing, so there is no verdict and the check can be
   * retried.
   */
  private async find(
    cpf: string,
    { request, signal }: InquiryTransport,
  ): Promise<Verdict | undefined> {
    const existence = await request(buildExistenceRequest("cpf", cpf));
    if (!existence) return undefined;
    const account = readExistingAccount(existence);
    if (account) return { kind: "known", account };
    const record = await request({
      command: "get_legitimuz_cpf_info_v2",
      params: { cpf },
      rid: "VALIDATE_CPF_NUMBER",
    });
    if (!record) return undefined;
    const details = readJsonPath(record.answer, ["details"], "object") ?? {};
    // An empty record counts as a refusal even if the backend reports success, since there is no
    // holder to show.
    if (record.isRefused || Object.keys(details).length === 0) {
      return { kind: "refused", text: record.answer.errorText };
    }
    const holder = readCpfInfo(details);
    // Doesn't use `request`, so it needs the signal to be cancelled along with the check.
    const screening = await screenCpf(cpf, signal);
    if (!screening || screening === "unknown") return undefined;
    // Both must hold: a holder whose situation is "Regular" is still turned down when the
    // screening says "blocked", and an unblocked one when the situation is anything else.
    return { kind: "found", holder, isAccepted: screening !== "blocked" && holder.isRegular };
  }

  private onChecked() {
    const verdict = this.check?.verdict;
    // The check also notifies when only its status changes. Comparing the objects keeps alerts
    // from appearing twice and the form from being filled in again.
    if (verdict !== this.verdict) {
      // Has to be stored first, because `holder` and `isBlocking` below read it.
      this.verdict = verdict;
      // Also runs without a holder: when the number changes, the data of the previous person must
      // leave the form.
      this.showHolder(this.holder);
      if (verdict?.kind === "known") showAccountOfCpf(verdict.account);
      if (verdict?.kind === "refused") showRefusedCpf(verdict.text);
      if (this.isBlocking()) this.field?.setError(wrongCpf);
    }
    this.notify();
  }

  private showHolder(holder: CpfInfo | undefined) {
    const { form } = this;
    if (!form) return;
    // Names and date of birth come from the state's register, so the player can't change them.
    const known = {
      first_name: holder?.firstName,
      last_name: holder?.lastName,
      birth_date: holder?.birthDate,
    };
    // Postcode, city and address are only suggestions. They're not in `known`, so the loop below
    // never locks them.
    fillIn(form, {
      ...known,
      zip_code: holder?.zipCode,
      city: holder?.city,
      address: holder?.address,
    });
    for (const [key, value] of Object.entries(known)) {
      const field = form.find(key);
      // Locks a field only if it really holds the register's value. If the register has none, as
      // with a missing birth date, the field is unlocked for the player to fill in.
      field?.setLocked(value !== undefined && field.value === value);
    }
  }
}

const showRefusedCpf = (text: string) =>
  showAlert(translate("REGISTRATION.CPF.ALERT.TITLE"), {
    style: "destructive",
    subtitle: text || undefined,
    isError: true,
    primaryAction: { label: translate("REGISTRATION.BUTTONS.OK_BUTTON"), style: "ok" },
  });
