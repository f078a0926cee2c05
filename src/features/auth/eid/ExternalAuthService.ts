import { loginValues } from "@/core/brand/loginValues";
import { siteConfig } from "@/core/config/siteConfig";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { type AuthFlowEnum, buildMitIdUrl } from "./buildMitIdUrl";

/** The national eID, where players of some brands have to identify themselves before each login. */
export class ExternalAuthService {
  /** `readSessionId` tells the id of the backend's session, if there is one. */
  constructor(private readonly readSessionId: () => string | undefined = () => undefined) {}

  /** Also false while the site has switched its eID off: players then need only their password. */
  get isEidProvider(): boolean {
    const { enabled, url } = siteConfig().features.mitId;
    return loginValues.usesNationalEid && enabled && isWebAddress(url);
  }

  /** Opens the eID in the phone's browser. Returns false if it isn't needed. */
  start(flow: AuthFlowEnum): boolean {
    if (!this.isEidProvider) return false;
    openExternalUrl(buildMitIdUrl(flow, this.readSessionId()));
    return true;
  }
}
