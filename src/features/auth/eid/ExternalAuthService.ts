import { loginValues } from "@/core/brand/loginValues";
import { siteConfig } from "@/core/config/siteConfig";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { type AuthFlowEnum, buildMitIdUrl } from "./buildMitIdUrl";

/** The national eID, where players of some brands have to identify themselves before each login. */
export class ExternalAuthService {
  /** `readSessionId` tells the id of the backend's session, if there is one. */
  constructor(private readonly readSessionId: () => string | undefined = () => undefined) {}

  /**
   * Whether players have to identify themselves with the eID. False while the site has switched it off:
   * then the password is enough.
   */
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
