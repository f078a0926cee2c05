import type { Backend } from "@/core/backend/Backend";
import { isErrorAnswer } from "@/core/backend/isErrorAnswer";
import { isSuccessfulResult } from "@/core/backend/isSuccessfulResult";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { translate } from "@/core/localization/translate";
import type { PageArguments } from "@/core/navigation/pages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** The masked address that the code goes to, and the login or personal id of the account. */
type AccountToLink = PageArguments<"AccountLinkPage">;

/**
 * Links the player's account at another of the platform's sites. A code sent to that account's e-mail
 * address proves that it's theirs.
 */
export class AccountLinkVerificationController extends ChangeNotifier {
  account: AccountToLink = { contact: "", login: "" };
  code = "";
  isCodeSent = false;
  isLoading = false;
  errorText?: string;

  constructor(private readonly backend: Backend) {
    super();
  }

  start(account: AccountToLink) {
    this.account = account;
    this.notify();
  }

  setCode(text: string) {
    this.code = text.trim();
    this.notify();
  }

  /** True even if sending the code seems to have failed: it may have arrived all the same. */
  get canSubmitCode() {
    return !this.isLoading && /^\d+$/.test(this.code);
  }

  requestCode() {
    if (this.isLoading) return;
    this.code = "";
    this.isCodeSent = false;
    this.errorText = undefined;
    this.isLoading = true;
    const command = buildSendAccountLinkVerificationRequest(this.account);
    this.own(
      this.backend.request(command, (outcome) => this.onOutcome(outcome)),
      "code",
    );
    this.notify();
  }

  private onOutcome(outcome: RequestOutcome) {
    this.isLoading = false;
    this.isCodeSent =
      outcome.status === "answered" &&
      !isErrorAnswer(outcome.answer) &&
      isSuccessfulResult(outcome.answer.data);
    if (!this.isCodeSent) {
      const text = outcome.status === "lost" ? "" : outcome.answer.errorText;
      this.errorText = text || translate("CORVEX_ERRORS.DEFAULT");
    }
    this.notify();
  }
}

const buildSendAccountLinkVerificationRequest = (account: AccountToLink) => ({
  command: "send_account_link_verification",
  params: "login" in account ? { login: account.login } : { personal_id: account.personalId },
  rid: "SEND_ACCOUNT_LINK_VERIFICATION",
});
