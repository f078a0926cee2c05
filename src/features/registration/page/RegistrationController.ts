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

/** What a code by SMS is for: a new account. */
const registrationCode = 1;

/**
 * The registration, from the first field to the new account. What the player has typed lives as long
 * as the page is open, whatever happens around it, and nowhere but here.
 */
export class RegistrationController extends ChangeNotifier {
  form?: RegistrationForm;
  stepIndex = 0;
  /** The field to which the player has to look, anew each time. */
  wanted?: { readonly field: FormFieldState };

  private prefilled?: Prefilled;
  /** The national eID's word on who the player is. */
  private eidCode?: string;
  /** The tap whose checks are under way. */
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

  /** The one that the player fills in. */
  get step(): DynamicFormStep | undefined {
    return this.form?.steps[this.stepIndex];
  }

  /** The player has pressed the button and waits. */
  get isBusy(): boolean {
    const { step } = this;
    const isChecking = step && this.checks.some((check) => check.isBusy?.(step));
    return this.account.isUnderWay || this.tap !== undefined || isChecking === true;
  }

  /** A check doesn't let the player go on, whatever they fill in beside it. */
  get isBlocked(): boolean {
    const { step } = this;
    return step !== undefined && this.checks.some((check) => check.isBlocking?.(step));
  }

  /**
   * The page is there. One that is drawn anew, or that another link has opened, goes on with what the
   * player has typed.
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
    // Who only looks at the form may be the player whom the phone remembers.
    for (const field of form.steps.flatMap(({ fields }) => fields)) {
      onNewValue(field, () => field.isChosen && this.account.expectNewcomer());
    }
    this.changeForm(form);
  }

  /** The page is gone, and with it what was typed. An account that is being opened is waited for. */
  leaveForm() {
    const leave = () => {
      this.isLeft = true;
      if (!this.hasAccount) logMetaAppEvent("RegClose");
      this.forgetLeftForm();
    };
    // A page that is drawn anew is back at once.
    this.own(after(0, leave), "leaving");
  }

  /** Leads the player to a field, on whichever step it stands. */
  showField(field: FormFieldState) {
    const place = this.form?.steps.findIndex((step) => step.fields.includes(field)) ?? -1;
    if (place >= 0) this.goTo(place);
    this.wanted = { field };
    this.notify();
  }

  /** Leads to the first field of this step that is still wrong. */
  showWrongField() {
    if (this.repeatChecks()) return;
    const wrong = this.step?.fields.find(({ isValid }) => !isValid);
    if (wrong) this.showField(wrong);
  }

  /** False on the first step, and while the account is being opened: then only the page can be left. */
  goBack(): boolean {
    if (this.stepIndex === 0 || this.account.isUnderWay) return false;
    this.tap = undefined;
    this.goTo(this.stepIndex - 1);
    this.notify();
    return true;
  }

  /** The step's button: on to the next one, or to the account. */
  async goOn() {
    const { form, step } = this;
    if (!form || !step || this.isBusy) return;
    if (!step.isLastStep) logAnalyticsEvent("signup_button_next_click");
    logAnalyticsEvent("signup_button_form_click");
    if (this.repeatChecks()) return;
    // What was chosen here may ask for more on a step before.
    const judged = step.isLastStep ? form.steps : [step];
    if (!this.judge(judged)) return;
    // Whatever the player changes while the checks run isn't checked, so it isn't sent.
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

  /** All that the form holds. While a field is wrong that's nothing, and the player is led there. */
  collect(): JsonObject | undefined {
    const { form } = this;
    return form && this.judge(form.steps) ? collectFormValues(form) : undefined;
  }

  private judge(steps: readonly DynamicFormStep[]): boolean {
    const [wrong] = steps.flatMap((step) => step.validate() ?? []);
    if (wrong) this.showField(wrong);
    return wrong === undefined;
  }

  /** What a check finds out may fill in fields, so until it has nobody says that they're missing. */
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

  /** Nothing where the partner wants none; false when the player has given up. */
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
