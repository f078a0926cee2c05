import { loginValues } from "@/core/brand/loginValues";
import { siteConfig } from "@/core/config/siteConfig";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { type AuthFlowEnum, buildMitIdUrl } from "./buildMitIdUrl";

/** Where players of some brands have to show who they are before the backend lets them in. */
export class ExternalAuthService {
  /** `readSessionId` tells the id of the backend's session, if there is one. */
  constructor(private readonly readSessionId: () => string | undefined = () => undefined) {}

  /** False, too, while the site has its eID switched off: players log in with their password alone. */
  get isEidProvider(): boolean {
    const { enabled, url } = siteConfig().features.mitId;
    return loginValues.usesNationalEid && enabled && isWebAddress(url);
  }

  /** Sends the player to the eID, in the phone's browser. False: they needn't go there. */
  start(flow: AuthFlowEnum): boolean {
    if (!this.isEidProvider) return false;
    openExternalUrl(buildMitIdUrl(flow, this.readSessionId()));
    return true;
  }
}
