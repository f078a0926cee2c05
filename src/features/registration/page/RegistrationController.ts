import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import type { Backend } from "@/core/backend/Backend";
import type { CorvexSession } from "@/core/backend/CorvexSession";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { registrationValues } from "@/core/brand/registrationValues";
import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import { onNewValue } from "@/core/forms/onNewValue";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { smsVerificationApplies } from "@/core/forms/smsVerificationApplies";
import { verifyLocation } from "@/core/navigation/verifyLocation";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { SmsController } from "@/features/auth/codes/SmsController";
import type { AccountOpening } from "../account/AccountOpening";
import { buildRegisterRequest } from "../account/buildRegisterRequest";
import { collectFormValues } from "../account/collectFormValues";
import { explainRefusal } from "../account/explainRefusal";
import {
  trackRegistrationError,
  trackRegistrationNext,
  trackRegistrationStep,
  trackRegistrationSubmit,
  trackSignupFormError,
} from "../account/registrationEvents";
import { followCountry } from "./followCountry";
import { followCurrencies } from "./followCurrencies";
import { loadProvinces } from "./loadProvinces";
import { prefillForm } from "./prefillForm";
import type { RegistrationCheck } from "./RegistrationCheck";

type Prefilled = Readonly<Record<string, string>>;

/** The backend's code for the purpose of an SMS: a new account. */
const registrationCode = 1;

/**
 * The registration, from the first field to the new account. The typed values are kept while the page is
 * open, and nowhere but here.
 */
export class RegistrationController extends ChangeNotifier {
  form?: RegistrationForm;
  stepIndex = 0;
  /** The field to scroll to and focus. A new object each time, so that the same field works twice. */
  wanted?: { readonly field: FormFieldState };

  private prefilled?: Prefilled;
  /** The code with which the national eID has identified the player. */
  private eidCode?: string;
  /** Identifies the tap whose checks are running. A later one, or leaving the step, replaces it. */
  private tap?: symbol;
  private isLeft = false;
  private hasAccount = false;

  constructor(
    private readonly backend: Backend,
    private readonly account: AccountOpening,
    private readonly sms: Pick<SmsController, "askForVerificationCode">,
    private readonly currentSession: () => CorvexSession | undefined,
    private readonly checks: readonly RegistrationCheck[] = [],
  ) {
    super();
    for (const check of checks) this.own(check.addListener(() => this.notify()));
    this.own(
      account.addListener(() => {
        this.forgetLeftForm();
        this.notify();
      }),
    );
  }

  /** The current step. */
  get step(): DynamicFormStep | undefined {
    return this.form?.steps[this.stepIndex];
  }

  /** The account is being opened, or a check is running. */
  get isBusy(): boolean {
    const { step } = this;
    const isChecking = step && this.checks.some((check) => check.isBusy?.(step));
    return this.account.isUnderWay || this.tap !== undefined || isChecking === true;
  }

  /** A check doesn't let the player go on, whatever the other fields hold. */
  get isBlocked(): boolean {
    const { step } = this;
    return step !== undefined && this.checks.some((check) => check.isBlocking?.(step));
  }

  /**
   * Call it when the page mounts. If it mounts again, or another link opens it, the typed values stay.
   */
  initForm(prefilled: Prefilled) {
    this.disposeOwned("leaving");
    this.isLeft = false;
    if (this.form && (prefilled === this.prefilled || this.account.isUnderWay)) return;
    this.prefilled = prefilled;
    if (this.form) {
      this.eidCode = prefilled.mitid_code ?? this.eidCode;
      return prefillForm(this.form, prefilled, this.stepIndex);
    }
    logAnalyticsEvent("signup_form_screen_view");
    const form = parseRegistrationForm(siteConfig().registration);
    this.eidCode = prefilled.mitid_code;
    this.stepIndex = 0;
    this.wanted = undefined;
    this.hasAccount = false;
    prefillForm(form, prefilled);
    // Only typing counts: somebody who just looks at the form may be the remembered player.
    for (const field of form.steps.flatMap(({ fields }) => fields)) {
      onNewValue(field, () => field.isChosen && this.account.expectNewcomer());
    }
    this.changeForm(form);
  }

  /** Call it when the page unmounts. Drops the form, but only after a running registration has ended. */
  leaveForm() {
    const leave = () => {
      this.isLeft = true;
      if (!this.hasAccount) logMetaAppEvent("RegClose");
      this.forgetLeftForm();
    };
    // React may mount the page again at once.
    this.own(after(0, leave), "leaving");
  }

  /** Goes to the field's step, and focuses the field. */
  showField(field: FormFieldState) {
    const place = this.form?.steps.findIndex((step) => step.fields.includes(field)) ?? -1;
    if (place >= 0) this.goTo(place);
    this.wanted = { field };
    this.notify();
  }

  /** Focuses the first invalid field of this step. */
  showWrongField() {
    if (this.repeatChecks()) return;
    const wrong = this.step?.fields.find(({ isValid }) => !isValid);
    if (wrong) this.showField(wrong);
  }

  /**
   * Returns false on the first step, and while the account is being opened: then the page can only be
   * closed.
   */
  goBack(): boolean {
    if (this.stepIndex === 0 || this.account.isUnderWay) return false;
    this.tap = undefined;
    this.goTo(this.stepIndex - 1);
    this.notify();
    return true;
  }

  /** The action of the step's button: goes to the next step, or opens the account. */
  async goOn() {
    const { form, step } = this;
    if (!form || !step || this.isBusy) return;
    if (!step.isLastStep) logAnalyticsEvent("signup_button_next_click");
    logAnalyticsEvent("signup_button_form_click");
    if (this.repeatChecks()) return;
    // A choice on this step may have made fields of an earlier one required.
    const judged = step.isLastStep ? form.steps : [step];
    if (!this.judge(judged)) return;
    // Taken before the checks: later changes aren't checked, so they must not be sent.
    const values = collectFormValues(form);
    const tap = Symbol("tap");
    this.tap = tap;
    this.notify();
    const isThrough = await this.passChecks(step);
    const code = isThrough && step.isLastStep ? await this.askForCode(form, values) : undefined;
    if (this.tap !== tap) return;
    this.tap = undefined;
    if (isThrough && !step.isLastStep) this.goToNext();
    else if (isThrough && code !== false) this.register(values, code);
    this.notify();
  }

  /** Returns all values of the form. If a field is invalid, focuses it and returns `undefined`. */
  collect(): JsonObject | undefined {
    const { form } = this;
    return form && this.judge(form.steps) ? collectFormValues(form) : undefined;
  }

  private judge(steps: readonly DynamicFormStep[]): boolean {
    const [wrong] = steps.flatMap((step) => step.validate() ?? []);
    if (wrong) this.showField(wrong);
    return wrong === undefined;
  }

  /**
   * Repeats the checks that have failed, and returns whether there were any. Their results may fill in
   * fields, so the player has to wait for them before missing fields are reported.
   */
  private repeatChecks(): boolean {
    const { step } = this;
    return step !== undefined && this.checks.filter((check) => check.repeat?.(step)).length > 0;
  }

  private async passChecks(step: DynamicFormStep): Promise<boolean> {
    try {
      for (const check of this.checks) if ((await check.letPass?.(step)) === false) return false;
      return true;
    } catch (error) {
      reportError(error, "check of a registration");
      return false;
    }
  }

  /** Resolves with `undefined` if no code is needed, and with false if the player has given up. */
  private async askForCode(form: RegistrationForm, { phone }: JsonObject) {
    if (typeof phone !== "string" || phone === "" || !smsVerificationApplies(form))
      return undefined;
    return (await this.sms.askForVerificationCode(phone, registrationCode)) ?? false;
  }

  private register(typed: JsonObject, code: string | undefined) {
    trackRegistrationSubmit();
    verifyLocation("signup", String(typed.cpf ?? typed.personal_id ?? ""));
    const { eidCode } = this;
    const proofs = Object.assign({}, ...this.checks.map((check) => check.proofs));
    const values = { ...typed, ...proofs, ...(eidCode !== undefined && { mitid_code: eidCode }) };
    this.account.send({
      command: buildRegisterRequest(values, this.currentSession(), code),
      values,
      onOpened: () => {
        this.hasAccount = true;
      },
      onRefused: (answer) => this.onRefused(answer),
    });
  }

  private onRefused(answer: CustomCorvexAnswer) {
    if (this.checks.some((check) => check.takeRefusal?.(answer))) return;
    trackRegistrationError(answer);
    const email = this.form?.find("email");
    if (answer.errorCode === "1118" && email && registrationValues.marksTakenNameAtEmail) {
      email.setError({ key: answer.errorText });
      return this.showField(email);
    }
    trackSignupFormError(answer);
    explainRefusal(answer, String(email?.sentValue ?? ""));
  }

  private goToNext() {
    trackRegistrationNext(this.stepIndex);
    this.goTo(this.stepIndex + 1);
  }

  private goTo(index: number) {
    if (index === this.stepIndex) return;
    this.stepIndex = index;
    trackRegistrationStep(index);
  }

  private forgetLeftForm() {
    if (this.isLeft && this.form && !this.account.isUnderWay) this.changeForm(undefined);
  }

  private changeForm(form: RegistrationForm | undefined) {
    this.form = form;
    this.tap = undefined;
    this.own(loadProvinces(this.backend, form), "provinces");
    this.own(followCurrencies(this.backend, form), "currencies");
    this.own(
      followCountry(form, () => this.stepIndex),
      "country",
    );
    for (const check of this.checks) check.open?.(form);
    this.notify();
  }
}
