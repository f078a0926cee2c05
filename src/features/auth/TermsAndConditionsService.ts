import type { Backend } from "@/core/backend/Backend";
import { loginValues } from "@/core/brand/loginValues";
import { siteConfig } from "@/core/config/siteConfig";
import { fetchCmsContentPage } from "@/core/content/fetchCmsContentPage";
import { reportError } from "@/core/diagnostics/reportError";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { HttpError } from "@/core/http/HttpError";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { askToAcceptTerms } from "./askToAcceptTerms";
import type { UserSessionController } from "./UserSessionController";

/** Asks players to accept the latest terms: after each login, and before money moves. */
export class TermsAndConditionsService extends ChangeNotifier {
  /** The open question, which all callers share. */
  private asked?: { readonly playerId: string; readonly answer: Promise<boolean> };

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<
      UserSessionController,
      "profile" | "isProfileLoaded" | "follow" | "logout"
    >,
  ) {
    super();
  }

  start() {
    const ask = () => {
      // During an account switch it's unknown which terms the player has accepted in the other account.
      if (currentUserId() && this.session.isProfileLoaded) this.ensureTermsAccepted();
    };
    const load = () => void this.own(whenNoOverlay(ask), "prompt");
    this.own(this.session.follow({ onProfile: load }));
  }

  /** Resolves with true if the player may go on. */
  ensureTermsAccepted(): Promise<boolean> {
    const playerId = currentUserId();
    if (this.asked?.playerId === playerId) return this.asked.answer;
    const asked = { playerId, answer: this.checkAccepted() };
    this.asked = asked;
    const forget = () => {
      if (this.asked === asked) this.asked = undefined;
    };
    asked.answer.then(forget, forget);
    return asked.answer;
  }

  private async checkAccepted(): Promise<boolean> {
    // A country's own terms are part of the page on which players confirm their identity.
    if (loginValues.nationalTermsVersion) return true;
    const playerId = currentUserId();
    const accepted = Number(this.session.profile.session.termsVersion) || 0;
    const current = await this.fetchCurrentVersion();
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
              if (playerId !== currentUserId()) return;
              this.session.logout();
              closeDrawerAndPopToRoot();
            },
          },
    );
    // The login may have ended while the question was open.
    if (playerId !== currentUserId()) return false;
    // If the request gets lost, the player is asked again next time.
    if (agrees) this.backend.send(buildTermsAcceptanceRequest(current));
    return agrees;
  }

  /** Returns `undefined` if the texts fail to load: that must not keep anyone from playing. */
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
