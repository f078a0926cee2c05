import type { Backend } from "@/core/backend/Backend";
import { loginValues } from "@/core/brand/loginValues";
import { siteConfig } from "@/core/config/siteConfig";
import { fetchCmsContentPage } from "@/core/content/fetchCmsContentPage";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { askToAcceptTerms } from "./askToAcceptTerms";
import type { UserSessionController } from "./UserSessionController";

/** Sees to it that players have agreed to the latest terms. */
export class TermsAndConditionsService {
  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "profile" | "logout">,
  ) {}

  /** True when nothing keeps the player from going on. */
  async ensureTermsAccepted(): Promise<boolean> {
    const current = await this.fetchCurrentVersion();
    const accepted = Number(this.session.profile.session.termsVersion) || 0;
    if (current === undefined || accepted >= current) return true;
    const agrees = await askToAcceptTerms(
      {
        title: "USER.TERMS_AND_CONDITIONS.TITLE.TEXT",
        text: "USER.TERMS_AND_CONDITIONS.SUBTITLE1.TEXT",
        link: "USER.TERMS_AND_CONDITIONS.SUBTITLE2.TEXT",
        agree: "USER.TERMS_AND_CONDITIONS.BUTTON.AGREE.TEXT",
      },
      loginValues.termsWithoutDisagree
        ? undefined
        : {
            label: translate("USER.TERMS_AND_CONDITIONS.BUTTON.DISAGREE.TEXT"),
            style: "cancel",
            onPressed: () => {
              this.session.logout();
              closeDrawerAndPopToRoot();
            },
          },
    );
    // Should it get lost, the player is asked again next time.
    if (agrees) this.backend.send(buildTermsAcceptanceRequest(current));
    return agrees;
  }

  /** Texts that can't be had keep nobody from playing. */
  private async fetchCurrentVersion(): Promise<number | undefined> {
    if (!siteConfig().features.termsAndConditions) return undefined;
    try {
      return (await fetchCmsContentPage("general-terms-and-conditions")).version;
    } catch (error) {
      if (!(error instanceof HttpError)) reportError(error, "version of the terms");
      return undefined;
    }
  }
}

const buildTermsAcceptanceRequest = (version: number) => ({
  command: "terms_and_conditions_version_acceptance",
  params: { version: Number.isInteger(version) ? version.toFixed(1) : String(version) },
  rid: "TERMS_CONDITIONS_ACCEPT",
});
