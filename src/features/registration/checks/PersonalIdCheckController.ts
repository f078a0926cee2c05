import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { collectErrorDetails } from "@/core/backend/collectErrorDetails";
import { isSuccessfulResult } from "@/core/backend/isSuccessfulResult";
import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { showToast } from "@/core/feedback/showToast";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import { type Decision, FieldCheck } from "@/core/forms/FieldCheck";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { AccountLinkVerificationController } from "@/features/auth/account_link/AccountLinkVerificationController";
import type { RegistrationCheck } from "../page/RegistrationCheck";
import { isPlayersNumber } from "./fillFromNumber";

type Verdict =
  | { readonly kind: "new" | "taken" }
  /**
   * The person has an account at another site. A code sent to its e-mail address proves that it's
   * theirs.
   */
  | { readonly kind: "elsewhere"; readonly contact: string }
  | { readonly kind: "refused"; readonly text: string };

/**
 * On sites that share their players, a personal number can have only one account. Checks while the
 * newcomer types whether theirs already has one.
 */
export class PersonalIdCheckController extends ChangeNotifier implements RegistrationCheck {
  /**
   * Links the player's account at another site, if they have one. The registration can't be sent without
   * the code from that site.
   */
  link?: AccountLinkVerificationController;
  /** The field for the personal number; unset if the form has none. */
  field?: FormFieldState;

  private check?: FieldCheck<Verdict>;
  private verdict?: Verdict;
  private sentId?: string;

  constructor(
    private readonly backend: Backend,
    private readonly createLink: () => AccountLinkVerificationController,
  ) {
    super();
  }

  open(form: RegistrationForm | undefined) {
    const found = siteConfig().features.uniqueGamingAccount ? form?.find("personal_id") : undefined;
    this.field = found?.definition.settings.type === "cnp" ? found : undefined;
    const check = new FieldCheck<Verdict>(this.backend, {
      concerns: (value) => isPlayersNumber("cnp", value),
      find: async (value, { request }) => {
        const decision = await request(buildPersonalIdRequest(value));
        return decision && readVerdict(decision);
      },
    });
    this.own(() => check.dispose(), "check");
    this.check = check;
    check.addListener(() => this.onChecked());
    this.onChecked();
    if (!this.field) return;
    check.start();
    check.follow(this.field);
  }

  /** Error from the backend's check of the number. The form shows those of its own validation itself. */
  get errorText(): string | undefined {
    if (this.check?.status === "failed") {
      return translate("CORVEX_CODES_ERRORS.NO_RESPONSE_FROM_DRONE");
    }
    if (this.verdict?.kind === "refused") return this.verdict.text;
    return this.verdict?.kind === "taken"
      ? translate("UNIQUE_GAMING_ACCOUNT.DUPLICATE_PERSONAL_ID")
      : undefined;
  }

  /** Whether the step asks for the number, or is the last one, which sends it. */
  concerns(step: DynamicFormStep): boolean {
    if (!this.field?.isShown) return false;
    return step.isLastStep || step.fields.includes(this.field);
  }

  isBusy(step: DynamicFormStep): boolean {
    return this.concerns(step) && this.check?.status === "checking";
  }

  isBlocking(step: DynamicFormStep): boolean {
    const needsCode = step.isLastStep && this.link?.canSubmitCode === false;
    return this.concerns(step) && (this.verdict?.kind === "taken" || needsCode);
  }

  repeat(step: DynamicFormStep): boolean {
    if (!this.concerns(step) || this.check?.status !== "failed") return false;
    this.check.retry();
    return true;
  }

  letPass(step: DynamicFormStep): boolean {
    const { field, check } = this;
    if (!field || !check || !this.concerns(step)) return true;
    this.sentId = check.value;
    if (this.verdict?.kind === "new" || this.verdict?.kind === "elsewhere") return true;
    check.retry();
    // The backend isn't asked about an invalid number. The form's own validation may have accepted it,
    // so the error has to be set here.
    if (check.status === "none") field.setError({ key: "REGISTRATION.VALIDATORS.VALIDATE_CNP" });
    return false;
  }

  get proofs(): JsonObject {
    return this.link?.canSubmitCode ? { mapping_verification_code: this.link.code } : {};
  }

  /** The backend may refuse a number that it has accepted in the check. */
  takeRefusal(answer: CustomCorvexAnswer): boolean {
    const { check, field } = this;
    if (!field || check?.value !== this.sentId || !collectErrorDetails(answer)) return false;
    const hadCode = this.link?.canSubmitCode;
    check?.settle(readVerdict({ isRefused: true, answer }));
    // The code was wrong, and the player is asked again: say why.
    if (hadCode && this.link) {
      showToast(translate("CORVEX_ERRORS.INVALID_VERIFICATION_CODE"), { type: "error" });
    }
    return true;
  }

  private onChecked() {
    const verdict = this.check?.verdict;
    if (verdict !== this.verdict) {
      this.verdict = verdict;
      this.changeLink(verdict?.kind === "elsewhere" ? verdict.contact : undefined);
    }
    this.notify();
  }

  private changeLink(contact: string | undefined) {
    this.link = undefined;
    this.disposeOwned("link");
    if (contact === undefined) return;
    const link = this.createLink();
    const account = { contact, personalId: this.check?.value ?? "" };
    link.start(account);
    this.link = link;
    this.own(() => link.dispose(), "link");
    link.addListener(() => this.notify());
    this.askForCode(link, account);
  }

  /** Asks for the code in a sheet. Players who close it can still enter the code on the form. */
  private async askForCode(
    link: AccountLinkVerificationController,
    account: { readonly contact: string; readonly personalId: string },
  ) {
    const code = await openSheet("AccountLinkPage", account);
    if (code !== undefined) link.setCode(code);
  }
}

const buildPersonalIdRequest = (personalId: string) => ({
  command: "check_client_with_same_personal_id",
  params: { personal_id: personalId },
  rid: "registration_check_personal_id",
});

function readVerdict({ isRefused, answer }: Decision): Verdict {
  const conflict = collectErrorDetails(answer);
  if (conflict?.kind === "duplicatePersonalId") return { kind: "taken" };
  if (conflict?.email) return { kind: "elsewhere", contact: conflict.email };
  if (!conflict && !isRefused && isSuccessfulResult(answer.data)) return { kind: "new" };
  const text = conflict ? "" : answer.errorText;
  return { kind: "refused", text: text || translate("CORVEX_ERRORS.DEFAULT") };
}
