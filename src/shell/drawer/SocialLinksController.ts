import { list, text, type ValueOf } from "@/core/config/kinds";
import { readShareAppSettings, type ShareAppSettings } from "@/core/config/readShareAppSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const socialLink = { image: text(), url: text() };
const readSocialLinks = list(socialLink);

export type SocialLink = ValueOf<typeof socialLink>;

/** Where the partner can be found elsewhere, and the link that players may pass on. */
export class SocialLinksController extends ChangeNotifier {
  socialLinks: readonly SocialLink[] = [];
  shareApp?: ShareAppSettings;

  start() {
    try {
      this.socialLinks = readSocialLinks(siteConfig().partner.socialIcons, "partner.social_icons");
      this.shareApp = readShareAppSettings();
    } catch (error) {
      reportError(error, "links of the menu");
    }
    this.notify();
  }
}
