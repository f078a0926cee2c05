/*
 * Registers an opener with the login pages; each call of it asks the backend for a token and opens
 * a page with the answer. Nothing happens before start has run, since that is what registers the
 * opener. The isAsking flag is set in askForLink and cleared in onOutcome, which keeps it to one
 * request at a time.
 */
import type { Backend } from "@/core/backend/Backend";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { reportError } from "@/core/diagnostics/reportError";
import { showFailure, showRefusal } from "@/core/feedback/showRefusal";
import { askForPictureRights } from "@/core/navigation/continueBankRegistration";
import { setBankRegistration } from "@/core/navigation/loginPages";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

const request = { command: "get_bluem_token", params: {}, rid: "GET_NL_REGISTRATION_LINK" };

/**
 * Registration through the player's bank, which confirms their identity: requests a token, then opens
 * the bank's page.
 */
export class NlRegistrationLinkService extends ChangeNotifier {
  private isAsking = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "expectNewcomer">,
  ) {
    super();
  }

  start() {
    setBankRegistration(() => {
      this.askForLink().catch((error) => reportError(error, "registration at a bank"));
    });
    this.own(() => setBankRegistration());
  }

  private async askForLink() {
    this.session.expectNewcomer();
    await askForPictureRights();
    // Checked after the await and set with no await in between: of two quick taps that both wait
    // for the picture rights, the first sends the request and the second returns here.
    if (this.isAsking) return;
    this.isAsking = true;
    this.own(this.backend.request(request, (outcome) => this.onOutcome(outcome)));
  }

  private onOutcome(outcome: RequestOutcome) {
    // Cleared before the status is looked at, so that a failed request doesn't block the next tap.
    this.isAsking = false;
    if (outcome.status !== "answered") return showFailure(outcome);
    const token = readJsonPath(outcome.answer, ["details", "Token"], "text");
    if (token) openPage("RegistrationLinkPage", { token });
    else showRefusal(outcome.answer);
  }
}
