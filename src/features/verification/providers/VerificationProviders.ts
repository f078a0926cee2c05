import type { Command } from "@/core/backend/protocol";
import { toOrderOutcome } from "@/core/backend/toOrderOutcome";
import { isWebAddress } from "@/core/links/isWebAddress";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { explainFailure } from "../explainFailure";
import { VerificationPart } from "../VerificationPart";
import {
  buildKycAidFormRequest,
  buildKycIdNowUrlRequest,
  buildLegitimuzVerificationUrlsRequest,
  type VerificationRequestType,
} from "./providerRequests";

/**
 * A check that the player has requested: KYCAID's, named by the purpose of its form, or that of another
 * provider.
 */
export type ProviderCheck = VerificationRequestType | "idNow" | "legitimuz";

/** Identity checks on the providers' web pages. The backend provides their URLs. */
export class VerificationProviders extends VerificationPart {
  /** The check whose URL is being requested. Only one at a time: the pages would cover each other. */
  pending?: ProviderCheck;
  /** The player is on a provider's page. */
  isOpen = false;
  /**
   * The player has tapped the button for a provider's check, so the page for documents scrolls to these
   * checks.
   */
  isWanted = false;

  override start() {
    this.own(this.verification.session.follow({ onLogout: () => this.forget() }));
  }

  setWanted(next: boolean) {
    this.isWanted = next;
    this.notify();
  }

  requestKycAidForm(type: VerificationRequestType) {
    this.request(type, buildKycAidFormRequest(type), "Url");
  }

  requestIdNowLink() {
    this.request("idNow", buildKycIdNowUrlRequest(), "url");
  }

  /** Does nothing while the backend still prepares the check. */
  requestLegitimuzLinks() {
    if (this.verification.session.profile.verification.activeStepState === 0) return;
    this.request("legitimuz", buildLegitimuzVerificationUrlsRequest(), "Url");
  }

  private request(check: ProviderCheck, request: Command, name: "Url" | "url") {
    const { isCameraBusy } = this.verification;
    if (this.pending || this.isOpen || isCameraBusy()) return;
    this.setPending(check);
    const dispose = this.verification.backend.request(request, (outcome) => {
      this.setPending(undefined);
      // The player has started the check by camera in the meantime.
      if (isCameraBusy()) return;
      const orderOutcome = toOrderOutcome(outcome);
      const answer = orderOutcome.status === "unknown" ? undefined : orderOutcome.answer;
      const url = answer && readJsonPath(answer, ["details", name], "text");
      if (orderOutcome.status === "accepted" && url && isWebAddress(url)) this.open(check, url);
      else explainFailure(answer?.errorText || translate("CORVEX_ERRORS.DEFAULT"));
    });
    this.own(dispose, "check");
  }

  private async open(check: ProviderCheck, url: string) {
    const page = check === "idNow" ? "IdNowVerificationPage" : "VerificationFormPage";
    let isMeant = true;
    this.own(() => {
      if (!isMeant) return;
      isMeant = false;
      closePage(page);
    }, "check");
    this.setOpen(true);
    const end = await openPage(page, { url });
    if (!isMeant) return;
    isMeant = false;
    this.setOpen(false);
    // A player who just closes the page may have finished the check: only the backend knows.
    this.verification.session.reloadUserInfo();
    this.verification.documents.list.refresh();
    if (end === "failed") explainFailure(translate("VERIFICATION.CHECK_FAILED"));
  }

  private forget() {
    this.disposeOwned("check");
    this.setPending(undefined);
    this.setOpen(false);
    this.setWanted(false);
  }

  private setPending(next: ProviderCheck | undefined) {
    this.pending = next;
    this.notify();
  }

  private setOpen(next: boolean) {
    this.isOpen = next;
    this.notify();
  }
}
